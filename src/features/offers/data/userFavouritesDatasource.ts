import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { type FavouriteOfferV2, TaskGetAppMisFavoritos } from "../api/couponCallsV2";
import { importTypeOf } from "../model/CouponEntity";
import { type FavouriteOffer, joinFavourites } from "./joinFavourites";
import { segmentationOf } from "./segmentationOf";

const dayOf = (text: string) => dayjs(text, DateFormats.YYYY_MM_DD);

/** Empty if the app does not know the kind of discount. */
function toOffer(offer: FavouriteOfferV2): FavouriteOffer[] {
  const type = importTypeOf(offer.tipo_descuento);
  if (!type) return [];
  const { articulo, descripcion_es, descripcion_va } = offer.mis_favoritos_articulo;
  const article = articulo.codigo_articulo ?? "";
  return [
    {
      article,
      number: offer.numero_oferta_misfavoritos,
      reference: String(article),
      ncorof: String(article),
      order: articulo.codigo_seccion,
      image: offer.imagen,
      import: { quantity: Number(offer.importe), type },
      name: { es: descripcion_es, va: descripcion_va },
      description: { es: "", va: "" },
      validity: { fromDate: dayOf(offer.fecha_desde), toDate: dayOf(offer.fecha_hasta) },
      segmentation: segmentationOf(offer.segmentacion),
      lines: (articulo.articulos_lote ?? []).map((line) => ({
        code: line.articulo?.codigo_articulo,
        label: line.articulo?.descripcion_etiqueta_articulo,
      })),
    },
  ];
}

/** The member's favourites offers at the new member service. */
export const userFavouritesDatasource = {
  /** `document` is the number of the member's identity document. */
  async getFavourites(document: string) {
    const { data } = await new TaskGetAppMisFavoritos().executeAsPromise();
    return joinFavourites(data?.flatMap(toOffer) ?? [], document);
  },
};
