import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { FavoriteCategory, FavoriteProduct } from "./FavoriteSelection";

/** The choice of the member's next favourite products. */
interface SelectFavoritesState {
  productsThatCanBeSelected: FavoriteProduct[];
  /** Those of them that are favourites. */
  actualProductsSelected: FavoriteProduct[];
  categories: FavoriteCategory[];
}

export const NextMonthSelectedFavoritesReducerInitialState: SelectFavoritesState = {
  productsThatCanBeSelected: [],
  actualProductsSelected: [],
  categories: [],
};

function markFavorite(state: SelectFavoritesState, { id }: FavoriteProduct, isFavorite: boolean) {
  const product = state.productsThatCanBeSelected.find((candidate) => candidate.id === id);
  if (!product) return;
  product.is_favourite = isFavorite;
  state.actualProductsSelected = state.productsThatCanBeSelected.filter(({ is_favourite }) => is_favourite);
}

const slice = createSlice({
  name: "NextMonthSelectedFavoritesReducer",
  initialState: NextMonthSelectedFavoritesReducerInitialState,
  reducers: {
    addCategories(state, { payload }: PayloadAction<{ data: FavoriteCategory[] }>) {
      state.categories = payload.data;
    },
    updateProductList(state, { payload }: PayloadAction<{ data: FavoriteProduct[] }>) {
      state.productsThatCanBeSelected = payload.data;
      state.actualProductsSelected = payload.data.filter(({ is_favourite }) => is_favourite);
    },
    addFavorite(state, { payload }: PayloadAction<{ product: FavoriteProduct }>) {
      markFavorite(state, payload.product, true);
    },
    removeFavorite(state, { payload }: PayloadAction<{ product: FavoriteProduct }>) {
      markFavorite(state, payload.product, false);
    },
    onResetReducer: () => NextMonthSelectedFavoritesReducerInitialState,
  },
});

export const NextMonthSelectedFavoritesSliceActions = slice.actions;
export const SelectFavoritesReducer = slice.reducer;
