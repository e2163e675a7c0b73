import type { Id } from "#/core/model/Id";

/** A month's choice of favourites, as the member service sends it. Days are written "YYYY-MM-DD". */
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
