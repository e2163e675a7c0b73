import { TaskAddProductToFavorites } from "../api/TaskAddProductToFavorites";
import { TaskCheckForFavoriteSelectionPeriod } from "../api/TaskCheckForFavoriteSelectionPeriod";
import { TaskGetFavoriteCategories } from "../api/TaskGetFavoriteCategories";
import { TaskGetFavoriteProducts } from "../api/TaskGetFavoriteProducts";
import { TaskRemoveProductFromFavorites } from "../api/TaskRemoveProductFromFavorites";
import type { FavoriteProduct } from "../model/FavoriteProduct";

const dataUnlessRefused = <Data>({ success, data }: { success: boolean; data: Data }): Data | Promise<never> =>
  success ? data : Promise.reject();

/** The choice of favourites at the favourites service, which stands beside the old member service. */
export const FavoritesServiceOld = {
  checkFavoritesPeriod: async () => (await new TaskCheckForFavoriteSelectionPeriod().executeAsPromise()).data,

  getFavoriteProductsAvailableList: () =>
    new TaskGetFavoriteProducts(false, false).executeAsPromise().then(dataUnlessRefused),

  getFavoritesCategories: () => new TaskGetFavoriteCategories().executeAsPromise().then(dataUnlessRefused),

  getFavoriteProductsPrevious: () => new TaskGetFavoriteProducts().executeAsPromise().then(dataUnlessRefused),

  addFavorite: ({ id }: FavoriteProduct) => new TaskAddProductToFavorites(id).executeAsPromise(),

  removeFavorite: ({ id }: FavoriteProduct) => new TaskRemoveProductFromFavorites(id).executeAsPromise(),
};
