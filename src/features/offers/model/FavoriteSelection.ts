import type { Id } from "#/core/model/Id";

// The choice of the next favourite products, in the form of the favourites service.

interface SalePeriod {
  start: string;
  end: string;
  literal: string;
  literal_va: string;
}

/** The period in which a member chooses them. Days are written "YYYY-MM-DD". */
export interface FavoritesPermisions {
  id: number;
  /** The member can choose today. */
  editable: boolean;
  current_favourites: number;
  max_favourites: number;
  edit_period: { start: string; end: string };
  sale_period: SalePeriod;
  previous_sale_period: SalePeriod;
}

/** A family of products that can be chosen. */
export interface FavoriteCategory {
  codigo_seccion: Id;
  descripcion: string;
  descripcion_va: string;
}

export interface FavoriteProduct {
  id: Id;
  codigo_articulo: string;
  descripcion_es: string;
  descripcion_va: string;
  image_url: string;
  is_favourite: boolean;
  /** The product's `FavoriteCategory`. */
  codigo_seccion: Id;
}

/** The name of a period of sales on the screens. */
export const nameOfPeriod = (period?: SalePeriod) => period && { es: period.literal, va: period.literal_va };

export const nameOfFavourite = (product: FavoriteProduct) => ({
  es: product.descripcion_es,
  va: product.descripcion_va,
});

export const nameOfCategory = (category: FavoriteCategory) => ({
  es: category.descripcion,
  va: category.descripcion_va,
});

/** Writes "2026-06-25" as "25/06". */
export const toDayAndMonth = (day?: string) => day?.split("-").slice(1).reverse().join("/") ?? "";
