import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { type Call, get, put, remove } from "#/core/requests/call";
import { memberCall } from "#/core/requests/memberCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import type { FavoriteCategory, FavoriteProduct, FavoritesPermisions } from "../model/FavoriteSelection";

/** A call that chooses one more product. The service checks how many may be chosen. */
const choosingCall = <Params>(describe: (params: Params) => Call<unknown>) =>
  class extends memberCall(describe) {
    constructor(params: Params) {
      super(params);
      this.setErrorMessage(422, TR(I18nConstants.TR_HAS_ALCANZADO_EL_LIMITE_DE_PRODUCTOS_FAVORITOS));
    }
  };

// The new member service. Days are written "YYYY-MM-DD".

export interface SelectionPeriod {
  id: number;
  favoritos_actuales: number;
  favoritos_maximos: number;
  fecha_seleccion_inicio: string;
  fecha_seleccion_fin: string;
  /** When the discounts on the chosen products apply. */
  fecha_oferta_inicio: string;
  fecha_oferta_fin: string;
  literal_fecha_oferta_fin_es: string;
  literal_fecha_oferta_fin_va: string;
}

export interface SelectableProduct {
  id_seleccion_favoritos_maestro: Id;
  seleccionFavoritosMaestro: {
    articulo: { codigo_articulo: Id; codigo_seccion: Id };
    descripcion_es: string;
    descripcion_va: string;
    imagen: string;
  };
}

export interface ProductFamily {
  codigo_seccion: Id;
  descripcion_es: string;
  descripcion_va: string;
}

/** Loads the selection period whose discounts apply on a day. */
export const TaskGetAppSeleccionFavoritosPeriodo = memberCall(
  (fecha: string) => get<{ data?: SelectionPeriod[] }>(ApiUrls.URL_APP_SELECCION_FAVORITOS_PERIODO(), { fecha }),
  { kept: "never" },
);

/** Loads the products that the member chose in the month that begins on that day. */
export const TaskGetAppSeleccionFavoritos = memberCall(
  (fecha: string) =>
    get<{ data?: { seleccion_favoritos_articulo_tienda: SelectableProduct }[] }>(
      ApiUrls.URL_APP_SELECCION_FAVORITOS(fecha),
    ),
  { kept: "never" },
);

/** Loads the products that can be chosen. Without any it fails with "NO_DATA". */
export const TaskGetAppSeleccionFavoritosProductos = memberCall(
  () => get<{ data: SelectableProduct[] }>(ApiUrls.URL_APP_SELECCION_FAVORITOS_PRODUCTOS()),
  { kept: "never", failures: { 404: EServiceErrorCodes.NO_DATA } },
);

/** Loads the families that group them. */
export const TaskGetAppFamilias = memberCall(() => get<{ data: ProductFamily[] }>(ApiUrls.URL_APP_FAMILIAS()), {
  kept: "never",
});

type Choice = { periodo: number; articulos: string };

const choiceUrl = ({ periodo, articulos }: Choice) =>
  ApiUrls.URL_APP_SELECCION_FAVORITOS_PRODUCTOS_ADD_REMOVE(periodo, articulos);

export const TaskPutAppSeleccionFavoritosProductos = choosingCall((choice: Choice) => put(choiceUrl(choice)));

export const TaskDeleteAppSeleccionFavoritosProductos = memberCall((choice: Choice) => remove(choiceUrl(choice)));

// The favourites service, which stands beside the old member service.

type Answer<Data> = { success: boolean; data: Data };

export const TaskCheckForFavoriteSelectionPeriod = memberCall(
  () => get<{ data: FavoritesPermisions }>(ApiUrls.URL_FAV_PERMISSION),
  { kept: "never" },
);

export const TaskGetFavoriteCategories = memberCall(() => get<Answer<FavoriteCategory[]>>(ApiUrls.URL_FAV_CATEGORIES), {
  kept: "never",
  takesRefusals: true,
});

type Which = { onlyFavourites: boolean; previousPeriod: boolean };

export const TaskGetFavoriteProducts = memberCall(
  ({ onlyFavourites, previousPeriod }: Which) =>
    get<Answer<FavoriteProduct[]>>(ApiUrls.URL_FAV_PRODUCTS, {
      onlyFavourites: Number(onlyFavourites),
      previousPeriod: Number(previousPeriod),
    }),
  { kept: "never", takesRefusals: true },
);

export const TaskAddProductToFavorites = choosingCall((productId: Id) =>
  put(fillAddress(ApiUrls.URL_FAV_ADD_PRODUCT, productId)),
);

export const TaskRemoveProductFromFavorites = memberCall((productId: Id) =>
  put(fillAddress(ApiUrls.URL_FAV_REMOVE_PRODUCT, productId)),
);
