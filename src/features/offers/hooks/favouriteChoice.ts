import { useAppSelector } from "#/core/state/AppStore";

/** The period in which favourites are chosen; empty until it is loaded. */
export const useSelectionPeriodInfo = () => useAppSelector((state) => state.MisFavoritosReducer.selectionPeriodInfo);
export const useFavoritesSelectionPreriodInfo = useSelectionPeriodInfo;

/** The products that the member has chosen as their next favourites. */
export const useNextMouthSelectedFavorites = () =>
  useAppSelector((state) => state.SelectFavoritesReducer.actualProductsSelected);

export const useNextMouthSelectListWithProductThatCanBeSelected = () =>
  useAppSelector((state) => state.SelectFavoritesReducer.productsThatCanBeSelected);

export const useNextMouthFavoritesCategories = () => useAppSelector((state) => state.SelectFavoritesReducer.categories);
