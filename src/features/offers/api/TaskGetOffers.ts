import type { BilingualText } from "#/core/model/BilingualText";
import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ICuponAhorroOfferTipoVale } from "../model/ICuponAhorroOfferTipoVale";
import type { TipoOferta } from "../model/TipoOferta";

interface CommonFields {
  codigo_vale: string;
  ncorof: string;
  referencia: string;
  tipo_valor?: string;
  tipo_descuento?: string;
  articulo?: BilingualText;
  txt_es?: string;
  txt_va?: string;
  seccion?: number;
}

/** Days are written "YYYYMMDD"; amounts are texts with a decimal point. */
export interface DayOfferV1 extends CommonFields {
  extra?: BilingualText;
  imgURL: string;
  importe_descuento?: string;
  fecha_vigencia: string;
  fecha_caducidad: string;
  /** Set for a bundle. */
  articulos_lote?: { articulos?: { coddet: string }[] };
}

export interface SavingsCouponV1 extends CommonFields {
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

/** Loads the member's offers of one kind from the old member service. */
export class TaskGetOffers<Offer> extends OBBaseRequest<{ data?: { ofertas?: Offer[] } }> {
  constructor(private readonly tipo: TipoOferta) {
    super(METHOD.METHOD_GET, ApiUrls.URL_OFFER_MONTH);
  }

  override getRequest() {
    return { tipo: this.tipo };
  }

  override isCacheable() {
    return false;
  }

  override isCacheableOnlyIfNeeded() {
    return true;
  }

  override getIdForCache() {
    return `SERVICE_OFFERS_${this.tipo}`;
  }
}
