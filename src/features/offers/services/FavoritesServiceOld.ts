import {
  TaskAddProductToFavorites,
  TaskCheckForFavoriteSelectionPeriod,
  TaskGetFavoriteCategories,
  TaskGetFavoriteProducts,
  TaskRemoveProductFromFavorites,
} from "../api/favouriteChoiceCalls";
import type { FavoriteProduct } from "../model/FavoriteSelection";

/** Rejects for a refusal, and also for an answer without data, or with gaps in its list. */
const needData = <Data>({ success, data }: { success?: boolean; data?: Data }): Data | Promise<never> =>
  success === false || !data || (Array.isArray(data) && data.includes(null)) ? Promise.reject() : data;

/** The choice of favourites at the favourites service, which stands beside the old member service. */
export const FavoritesServiceOld = {
  checkFavoritesPeriod: () => new TaskCheckForFavoriteSelectionPeriod().executeAsPromise().then(needData),

  getFavoriteProductsAvailableList: () =>
    new TaskGetFavoriteProducts({ onlyFavourites: false, previousPeriod: false }).executeAsPromise().then(needData),

  getFavoritesCategories: () => new TaskGetFavoriteCategories().executeAsPromise().then(needData),

  getFavoriteProductsPrevious: () =>
    new TaskGetFavoriteProducts({ onlyFavourites: true, previousPeriod: true }).executeAsPromise().then(needData),

  addFavorite: ({ id }: FavoriteProduct) => new TaskAddProductToFavorites(id).executeAsPromise(),

  removeFavorite: ({ id }: FavoriteProduct) => new TaskRemoveProductFromFavorites(id).executeAsPromise(),
};
