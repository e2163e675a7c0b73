import type { BilingualText } from "#/core/model/BilingualText";
import type { Id } from "#/core/model/Id";
import { get } from "#/core/requests/call";
import { memberCall } from "#/core/requests/memberCall";
import { ApiUrls } from "#/core/urls/ApiUrls";

// The old member service. Days are written "YYYYMMDD"; amounts are texts with a decimal point.

/** Kinds of offers. */
export enum TipoOferta {
  /** Savings coupons. */
  OTRAS = "OO",
  DIA = "OD",
  FAVORITOS = "CCNEW",
}

/** What a savings coupon applies to. */
export enum ICuponAhorroOfferTipoVale {
  AGRUPACION = "agrupacion",
  TOTAL_COMPRA = "total_compra",
  ARTICULO = "articulo",
  LOTE = "lote",
}

interface CouponFields {
  codigo_vale: Id;
  ncorof: string;
  referencia: string;
  tipo_valor?: string;
  tipo_descuento?: string;
  articulo?: BilingualText;
  txt_es?: string;
  txt_va?: string;
  seccion?: number;
}

export interface DayOfferV1 extends CouponFields {
  extra?: BilingualText;
  imgURL: string;
  importe_descuento?: string;
  fecha_vigencia: string;
  fecha_caducidad: string;
  /** Set for a bundle. */
  articulos_lote?: { articulos?: { coddet: string }[] };
}

export interface SavingsCouponV1 extends CouponFields {
  tipo_vale: ICuponAhorroOfferTipoVale;
  descripcion_es?: string;
  descripcion_va?: string;
  img: string;
  importe_vale?: string;
  /** The minimum purchase. */
  importe_previo?: string;
  fecha_desde: string;
  fecha_hasta: string;
  /** The worker that the coupon is for. */
  cod_tra?: string;
  nombre?: string;
  apellido1?: string;
  apellido2?: string;
}

export interface FavouriteOfferV1 {
  referencia?: string;
  numero_oferta_misfavoritos: Id;
  tipo_descuento?: string;
  importe_descuento?: string;
  /** The minimum purchase. */
  importe_previo?: string;
  segmentacion?: string;
  seccion?: number;
  fecha_desde: string;
  fecha_hasta: string;
  articulo?: Partial<BilingualText>;
  extra?: Partial<BilingualText>;
  imgURL: string;
  /** Set for a bundle. */
  articulos_lote?: { articulos?: { coddet: string; descripcion_etiqueta_articulo?: string }[] }[];
}

interface Offers {
  [TipoOferta.OTRAS]: SavingsCouponV1;
  [TipoOferta.DIA]: DayOfferV1;
  [TipoOferta.FAVORITOS]: FavouriteOfferV1;
}

/** Loads the member's offers of one kind. */
export class TaskGetOffers<Kind extends TipoOferta> extends memberCall(
  (tipo: TipoOferta) => get<{ data?: { ofertas?: Offers[TipoOferta][] } }>(ApiUrls.URL_OFFER_MONTH, { tipo }),
  { kept: "forFailures" },
) {
  constructor(private readonly tipo: Kind) {
    super(tipo);
  }

  override getIdForCache() {
    return `SERVICE_OFFERS_${this.tipo}`;
  }

  /** An empty list when the member has none. */
  async getOffers() {
    const { data } = await this.executeAsPromise();
    return (data?.ofertas ?? []) as Offers[Kind][];
  }
}

/** The code comes out of a link and is sent as it was written there: it is encoded already. */
const addressWithCode = (token: string, vale: string) =>
  ApiUrls.URL_ADD_QR.replace("%s", () => token).replace("%s", () => vale);

/** Gives the member the coupon of a scanned code. The caller passes the token, and handles a refusal. */
export const TaskAddQR = memberCall(
  ({ token, vale }: { token: string; vale: string }) =>
    get<{ success: boolean; data?: { data?: { message?: string } } }>(addressWithCode(token, vale)),
  { token: false, kept: "never", takesRefusals: true },
);
