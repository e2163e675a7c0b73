import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { get } from "#/core/requests/call";
import { memberCall } from "#/core/requests/memberCall";
import type { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { RiviroDeduvDetails } from "../model/RiviroDeduvDetails";

/** In euros; texts have a decimal point. */
export type Amount = number | string | null;

/** Days are written "YYYY-MM-DD". */
export interface VoucherV2 {
  promovil: { vale: Id; vale_corto: Id };
  redimido: number;
  importe?: Amount;
  importe_dto_mes?: Amount;
  importe_cheque_mes?: Amount;
  impte_desembolsado?: Amount;
  riviro_deduv: { fecha_desde: string };
  fecha_caducidad?: string | null;
  fecha_redencion?: string | null;
}

/** Days are written "YYYYMMDD". */
export interface VoucherV1 {
  ncorof: Id;
  n_vale: Id;
  redimido: Id;
  importe?: { total?: Amount; descuentoMensual?: Amount; descuentoRivirodeduv?: Amount };
  impte_desembolsado?: Amount;
  /** The voucher's month, written "YYYYMM". */
  fecha: string;
  fecha_caducidad?: string | null;
  fecha_redencion?: string | null;
}

export interface GrowthLineV2 {
  articulo: { id: Id; codigo_articulo: Id; descripcion_etiqueta_articulo: string };
  importe_descuento_acumulado: number | string;
  numero_usos_descuento: number;
  /** Days are written "YYYY-MM-DD". */
  riviro_deduv: { fecha_desde?: string; fecha_hasta?: string };
}

const failures = { 404: EServiceErrorCodes.NO_DATA };

/** Loads all the member's vouchers from the new member service. Without any it fails with "NO_DATA". */
export const TaskGetAppCheque = memberCall(
  () => get<{ procesando: boolean; data: VoucherV2[] }>(ApiUrls.URL_APP_CHEQUE_REGALO()),
  { kept: "forFailures", failures },
);

/** Loads all the member's vouchers from the old member service. */
export const TaskGetCheques = memberCall(
  () => get<{ data: { procesando: boolean; historico: VoucherV1[] } }>(ApiUrls.URL_GET_CHEQUES),
  { kept: "forFailures" },
);

/** Loads what the newest voucher's growth part is made of, from the new member service. */
export const TaskGetAppRiviroDeduv = memberCall(
  () => get<{ procesando: boolean; data: GrowthLineV2[] }>(ApiUrls.URL_APP_RIVIRO_DEDUV()),
  { kept: "forFailures", failures },
);

/** Loads the same from the old member service. */
export const TaskGetRiviroDeduv = memberCall(() => get<RiviroDeduvDetails>(ApiUrls.URL_GET_RIVIRO_DEDUV_DISCOUNTS), {
  freshFor: 600_000,
});

/** The old member service refuses a call when it has nothing to give. */
export const orWhenRefused = <Result>(request: OBBaseRequest<Result>, instead: Result) =>
  new Promise<Result>((resolve, reject) => {
    request
      .onSuccess(resolve)
      .onFail(reject)
      .onSuccessFail(() => resolve(instead))
      .execute();
  });
