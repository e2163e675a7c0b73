import { DateFormats } from "#/core/model/DateFormats";
import { type Dayjs, dayjs } from "#/core/model/dayjs";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { whenNoData } from "#/core/requests/call";
import { AppStore } from "#/core/state/AppStore";
import {
  TaskDeleteAppSeleccionFavoritosProductos,
  TaskGetAppFamilias,
  TaskGetAppSeleccionFavoritos,
  TaskGetAppSeleccionFavoritosPeriodo,
  TaskGetAppSeleccionFavoritosProductos,
  TaskPutAppSeleccionFavoritosProductos,
} from "../api/favouriteChoiceCalls";
import type { FavoriteProduct } from "../model/FavoriteSelection";
import type { FavoritesServiceOld } from "./FavoritesServiceOld";
import {
  newFamiliasToOldFavoriteCategories,
  newFavoriteProductsToOldFavoriteProducts,
  newFavoritesPeriodToOldFavoritesPermisions,
} from "./favoritesConverters";

const dayText = (day: Dayjs) => day.format(DateFormats.YYYY_MM_DD);

async function getPeriodOfSales(day: Dayjs) {
  const { data } = await new TaskGetAppSeleccionFavoritosPeriodo(dayText(day)).executeAsPromise();
  return data?.[0];
}

async function getProductsChosenIn(month: Dayjs) {
  const { data } = await new TaskGetAppSeleccionFavoritos(dayText(month.startOf("month"))).executeAsPromise();
  return data?.map((choice) => choice.seleccion_favoritos_articulo_tienda) ?? [];
}

/** The fields by which adding and removing name the period and the product. */
const choiceOf = ({ id }: FavoriteProduct) => ({
  periodo: AppStore.getState().MisFavoritosReducer.selectionPeriodInfo.id || -1,
  articulos: String(id),
});

/** The choice of favourites at the new member service. */
export const FavoritesServiceNew: typeof FavoritesServiceOld = {
  /** A choice made now is for the sales of the month after next. */
  async checkFavoritesPeriod() {
    const coming = await getPeriodOfSales(dayjs().add(2, "month"));
    const previous = await getPeriodOfSales(dayjs().add(1, "month"));
    if (!coming || !previous) return Promise.reject(EServiceErrorCodes.NO_DATA);
    return newFavoritesPeriodToOldFavoritesPermisions(coming, previous);
  },

  async getFavoriteProductsAvailableList() {
    const { data } = await new TaskGetAppSeleccionFavoritosProductos()
      .executeAsPromise()
      .catch(whenNoData({ data: [] }));
    return newFavoriteProductsToOldFavoriteProducts(data, await getProductsChosenIn(dayjs()));
  },

  async getFavoritesCategories() {
    return newFamiliasToOldFavoriteCategories((await new TaskGetAppFamilias().executeAsPromise()).data);
  },

  async getFavoriteProductsPrevious() {
    return newFavoriteProductsToOldFavoriteProducts(await getProductsChosenIn(dayjs().subtract(1, "month")));
  },

  addFavorite: (product) => new TaskPutAppSeleccionFavoritosProductos(choiceOf(product)).executeAsPromise(),

  removeFavorite: (product) => new TaskDeleteAppSeleccionFavoritosProductos(choiceOf(product)).executeAsPromise(),
};
