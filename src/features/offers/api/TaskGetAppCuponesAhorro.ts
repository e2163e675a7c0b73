import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ECuponesAhorroGroup } from "../model/ECuponesAhorroGroup";
import type { EMarketingCodeType } from "../model/EMarketingCodeType";

/** An amount in euros or percent; texts have a decimal point. */
type Amount = number | string;

interface CommonFields {
  txt_es?: string;
  txt_va?: string;
  imagen: string;
  /** Days are written "YYYY-MM-DD". */
  fecha_desde: string;
}

export interface DayOfferV2 extends CommonFields {
  tipo_descuento: string;
  importe_descuento: Amount;
  promovil: { vale: string; vale_corto: string };
  descripcion: string;
  descripcion_va: string;
  descripcion2?: string;
  descripcion2_va?: string;
  fecha_hasta: string;
  articulo?: {
    codigo_seccion?: number;
    descripcion_etiqueta_articulo?: string;
    /** Set for a bundle. */
    articulos_lote?: { articulo?: { codigo_articulo?: Id } }[];
  };
}

export interface SavingsCouponV2 extends CommonFields {
  tipo_codigo_marketing: EMarketingCodeType;
  /** 0 for euros. */
  tipo_valor_marketing: number;
  importe_vale: Amount;
  /** The minimum purchase. */
  importe_previo?: Amount;
  promovil: { vale: string; vale_corto: string; fecha_caducidad: string };
  descripcion_es?: string;
  descripcion_va?: string;
  /** The worker that the coupon is for. */
  cod_tra?: string;
  nombre?: string;
  apellido1?: string;
  apellido2?: string;
}

interface Answer {
  data?: {
    [ECuponesAhorroGroup.OFERTAS_HOY]?: { data?: DayOfferV2[] };
    [ECuponesAhorroGroup.CUPONES_AHORRO]?: { data?: SavingsCouponV2[] };
  };
}

/** Loads the member's coupons from the new member service. Without any it fails with "NO_DATA". */
export class TaskGetAppCuponesAhorro extends OBBaseRequest<Answer> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_APP_CUPONES_AHORRO());
    this.setErrorMessage(404, EServiceErrorCodes.NO_DATA);
  }

  override isCacheable() {
    return false;
  }

  override isCacheableOnlyIfNeeded() {
    return true;
  }
}
