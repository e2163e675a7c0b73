export enum EStoreServices {
  COMPRA_A_DOMICILIO = "compra_a_domicilio",
  PARKING = "parking",
  COMPRA_ONLINE = "compra_online",
  GASOLINERA = "gasolinera",
  MINUSVALIDO = "minusvalido",
}

/** A supermarket in the chain's directory. Dates are written "DD/MM/YYYY". */
export interface ServicesShop {
  field_codigo_centro: string;
  field_localizacion: string;
  field_codigo_postal: string;
  field_id_poblacion_centro: string;
  field_id_provincia_centro: string;
  field_id_ensena_centro: string;
  field_telefono?: string | null;
  field_ip_tienda: string;
  field_notificacion_centro: string;
  field_servicios_centro?: EStoreServices[];
  field_coordenadas?: { lat: number; lon: number };
  /** The hours of a weekday; none when the store is closed. */
  field_centro_horario_lunes?: string;
  field_centro_horario_martes?: string;
  field_centro_horario_miercoles?: string;
  field_centro_horario_jueves?: string;
  field_centro_horario_viernes?: string;
  field_centro_horario_sabado?: string;
  field_centro_horario_domingo?: string;
  field_centro_horario_esp_abierto?: { fecha: string; horario: string[] }[];
  field_centro_horario_esp_cerrado?: string[];
}
