import { DateUtils } from "#/ui/format/DateUtils";
import type { ProductFamily, SelectableProduct, SelectionPeriod } from "../api/favouriteChoiceCalls";
import type { FavoriteCategory, FavoriteProduct, FavoritesPermisions } from "../model/FavoriteSelection";

// The screens use the records of the favourites service. Here those of the member service are converted into them.

const toSalePeriod = (period: SelectionPeriod) => ({
  start: period.fecha_oferta_inicio,
  end: period.fecha_oferta_fin,
  literal: period.literal_fecha_oferta_fin_es,
  literal_va: period.literal_fecha_oferta_fin_va,
});

export function newFavoritesPeriodToOldFavoritesPermisions(
  coming: SelectionPeriod,
  previous: SelectionPeriod,
): FavoritesPermisions {
  const { fecha_seleccion_inicio: start, fecha_seleccion_fin: end } = coming;
  return {
    id: coming.id,
    // The selection closes as its last day begins.
    editable: DateUtils.checkIfDateAreBetweenTwoDates(new Date(), start, end),
    current_favourites: coming.favoritos_actuales,
    max_favourites: coming.favoritos_maximos,
    edit_period: { start, end },
    sale_period: toSalePeriod(coming),
    previous_sale_period: toSalePeriod(previous),
  };
}

/** `chosen` are the products that the member has chosen. */
export function newFavoriteProductsToOldFavoriteProducts(
  products: SelectableProduct[],
  chosen: SelectableProduct[] = [],
): FavoriteProduct[] {
  const chosenIds = new Set(chosen.map((product) => product.id_seleccion_favoritos_maestro));
  return products.map(({ id_seleccion_favoritos_maestro: id, seleccionFavoritosMaestro: product }) => ({
    id,
    codigo_articulo: String(product.articulo.codigo_articulo),
    descripcion_es: product.descripcion_es,
    descripcion_va: product.descripcion_va,
    image_url: product.imagen,
    is_favourite: chosenIds.has(id),
    codigo_seccion: product.articulo.codigo_seccion,
  }));
}

export const newFamiliasToOldFavoriteCategories = (families: ProductFamily[]): FavoriteCategory[] =>
  families.map(({ codigo_seccion, descripcion_es, descripcion_va }) => ({
    codigo_seccion,
    descripcion: descripcion_es,
    descripcion_va,
  }));
