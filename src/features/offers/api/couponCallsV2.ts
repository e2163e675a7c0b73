import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { get } from "#/core/requests/call";
import { memberCall } from "#/core/requests/memberCall";
import { ApiUrls } from "#/core/urls/ApiUrls";

// The new member service. Days are written "YYYY-MM-DD".

/** Groups in which coupons come. */
export enum ECuponesAhorroGroup {
  CUPONES_AHORRO = "CA",
  OFERTAS_HOY = "OH",
  CUPONES_AHORRO_DESDE_QR = "QR",
  UPSELLING = "US",
  CROSSELLING = "CS",
}

/** What a savings coupon applies to. */
export enum EMarketingCodeType {
  ARTICULO,
  AGRUPACION,
  TOTAL_COMPRA,
  LOTE,
}

/** The answer to the code of a scanned coupon. */
export enum EQrCaptureResult {
  VALE_YA_CAPTURADO_CON_ANTERIORIDAD,
  VALE_CAPTURADO,
  VALE_QR_NO_LOCALIZADO,
}

/** An amount in euros or percent; texts have a decimal point. */
type Amount = number | string;

interface CouponFields {
  txt_es?: string;
  txt_va?: string;
  imagen: string;
  fecha_desde: string;
}

export interface DayOfferV2 extends CouponFields {
  tipo_descuento: string;
  importe_descuento: Amount;
  promovil: { vale: Id; vale_corto: string };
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

export interface SavingsCouponV2 extends CouponFields {
  tipo_codigo_marketing: EMarketingCodeType;
  /** 0 for euros. */
  tipo_valor_marketing: number;
  importe_vale: Amount;
  /** The minimum purchase. */
  importe_previo?: Amount;
  promovil: { vale: Id; vale_corto: string; fecha_caducidad: string };
  descripcion_es?: string;
  descripcion_va?: string;
  /** The worker that the coupon is for. */
  cod_tra?: string;
  nombre?: string;
  apellido1?: string;
  apellido2?: string;
}

interface CouponGroups {
  [ECuponesAhorroGroup.OFERTAS_HOY]?: { data?: DayOfferV2[] };
  [ECuponesAhorroGroup.CUPONES_AHORRO]?: { data?: SavingsCouponV2[] };
}

/** Loads the member's coupons. Without any it fails with "NO_DATA". */
export const TaskGetAppCuponesAhorro = memberCall(
  () => get<{ data?: CouponGroups }>(ApiUrls.URL_APP_CUPONES_AHORRO()),
  {
    kept: "forFailures",
    failures: { 404: EServiceErrorCodes.NO_DATA },
  },
);

export interface FavouriteOfferV2 {
  numero_oferta_misfavoritos: Id;
  tipo_descuento: string;
  importe: Amount;
  segmentacion: number;
  imagen: string;
  fecha_desde: string;
  fecha_hasta: string;
  mis_favoritos_articulo: {
    descripcion_es: string;
    descripcion_va: string;
    articulo: {
      codigo_articulo?: Id;
      codigo_seccion: number;
      /** Set for a bundle. */
      articulos_lote?: { articulo?: { codigo_articulo?: Id; descripcion_etiqueta_articulo?: string } }[];
    };
  };
}

/** Loads the member's favourites offers. */
export const TaskGetAppMisFavoritos = memberCall(
  () => get<{ data?: FavouriteOfferV2[] }>(ApiUrls.URL_APP_MIS_FAVORITOS()),
  { kept: "forFailures" },
);

/** Gives the member the coupon of a scanned code. */
export const TaskGetAppCapturaQr = memberCall(
  (vale: string) => get<{ code: EQrCaptureResult }>(ApiUrls.URL_APP_CAPTURA_QR(), { vale }),
  { kept: "never" },
);
