/** A product that has added to the growth part of a voucher. */
export interface RiviroDeduvLine {
  codigo_articulo: string;
  descripcion_articulo: string;
  /** Tells the lines apart. */
  idRiviro_deduv_registro_desglose_productos: string;
  /** In euros; a text has a decimal point. */
  importe_descuento_acumulado: number | string;
  numero_usos_descuento: number;
  /** Days are written "YYYYMMDD". */
  periodo_desde: string;
  periodo_hasta: string;
}

/** What a voucher's growth part is made of, as the old member service answers. */
export interface RiviroDeduvDetails {
  success: boolean;
  message?: string;
  data: {
    success: boolean;
    message?: string;
    token?: string;
    /** The member service is still counting. */
    procesando: boolean;
    data: RiviroDeduvLine[];
  };
}
