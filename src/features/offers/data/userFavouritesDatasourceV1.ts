import type { BilingualText } from "#/core/model/BilingualText";
import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { type FavouriteOfferV1, TaskGetOffers, TipoOferta } from "../api/couponCallsV1";
import { ECouponImportType, importTypeOf } from "../model/CouponEntity";
import { type FavouriteOffer, joinFavourites } from "./joinFavourites";
import { segmentationOf } from "./segmentationOf";

const UNKNOWN_REASON = 5;

const dayOf = (text: string) => dayjs(text, DateFormats.YYYYMMDD);

const wholeText = (text?: Partial<BilingualText> | null) => ({ es: text?.es ?? "", va: text?.va ?? "" });

function toOffer(offer: FavouriteOfferV1): FavouriteOffer[] {
  if (!offer.referencia) return [];
  return [
    {
      article: offer.referencia,
      number: offer.numero_oferta_misfavoritos,
      reference: offer.referencia,
      order: offer.seccion ?? 0,
      image: offer.imgURL,
      import: {
        quantity: Number(offer.importe_descuento ?? 0),
        type: importTypeOf(offer.tipo_descuento) ?? ECouponImportType.FIXED,
      },
      name: wholeText(offer.articulo),
      description: wholeText(offer.extra),
      validity: {
        fromDate: dayOf(offer.fecha_desde),
        toDate: dayOf(offer.fecha_hasta),
        applyFromAmount: Number(offer.importe_previo || 0),
      },
      segmentation: segmentationOf(Number.parseInt(offer.segmentacion || String(UNKNOWN_REASON), 10)),
      lines: (offer.articulos_lote?.[0]?.articulos ?? []).map((line) => ({
        code: line.coddet,
        label: line.descripcion_etiqueta_articulo,
      })),
      keepsProduct: true,
    },
  ];
}

/** The member's favourites offers at the old member service. */
export const userFavouritesDatasourceV1 = {
  /** `document` is the number of the member's identity document. */
  async getFavourites(document: string) {
    const offers = await new TaskGetOffers(TipoOferta.FAVORITOS).getOffers();
    return joinFavourites(offers.flatMap(toOffer), document);
  },
};
