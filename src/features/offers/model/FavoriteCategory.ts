import type { Id } from "#/core/model/Id";

/** A family of products that can be chosen as favourites. */
export interface FavoriteCategory {
  codigo_seccion: Id;
  descripcion: string;
  descripcion_va: string;
}
