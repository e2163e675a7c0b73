import type { Id } from "#/core/model/Id";

/** A product that can be chosen as a favourite. */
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
