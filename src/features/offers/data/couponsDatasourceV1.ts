import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { StringUtils } from "#/ui/format/StringUtils";
import {
  type DayOfferV1,
  ICuponAhorroOfferTipoVale,
  type SavingsCouponV1,
  TaskGetOffers,
  TipoOferta,
} from "../api/couponCallsV1";
import { type CouponProduct, ECouponGroup, type ECouponSource, ECouponType, importTypeOf } from "../model/CouponEntity";
import { finishCoupons, type MemberCoupon, workerOf } from "./finishCoupons";

const dayOf = (text: string) => dayjs(text, DateFormats.YYYYMMDD);

const TYPES: Partial<Record<ICuponAhorroOfferTipoVale, ECouponType>> = {
  [ICuponAhorroOfferTipoVale.TOTAL_COMPRA]: ECouponType.VEREZOABLE,
  [ICuponAhorroOfferTipoVale.AGRUPACION]: ECouponType.PROMOTION,
  [ICuponAhorroOfferTipoVale.LOTE]: ECouponType.PROMOTION,
};

/** What day offers and savings coupons have in common. Undefined if the app does not know the kind of discount. */
function commonFieldsOf(offer: DayOfferV1 | SavingsCouponV1, document: string, amount = "0") {
  const type = importTypeOf(offer.tipo_valor, offer.tipo_descuento);
  return (
    type && {
      couponCode: `${offer.codigo_vale}#${document}`,
      ncorof: offer.ncorof,
      reference: offer.referencia,
      description: { es: offer.txt_es ?? "", va: offer.txt_va ?? "" },
      order: offer.seccion ?? 0,
      import: { quantity: Number(amount), type },
    }
  );
}

function productsOf({ articulo, articulos_lote, extra }: DayOfferV1): CouponProduct[] | undefined {
  const lines = articulos_lote?.articulos ?? [];
  if (lines.length) return lines.map(({ coddet }) => ({ coddet, name: { es: "", va: "" } }));
  return articulo ? [{ name: articulo, description: extra }] : undefined;
}

function toDayOffer(offer: DayOfferV1, document: string): MemberCoupon[] {
  const common = commonFieldsOf(offer, document, offer.importe_descuento);
  if (!common) return [];
  return [
    {
      ...common,
      type: ECouponType.PRODUCTS,
      source: ECouponGroup.DAY_COUPONS,
      name: { es: offer.articulo?.es ?? "", va: offer.articulo?.va ?? "" },
      image: offer.imgURL,
      validity: { fromDate: dayOf(offer.fecha_vigencia), toDate: dayOf(offer.fecha_caducidad), applyFromAmount: 0 },
      products: productsOf(offer),
    },
  ];
}

function toSavingsCoupon(coupon: SavingsCouponV1, document: string): MemberCoupon[] {
  const common = commonFieldsOf(coupon, document, coupon.importe_vale);
  if (!common) return [];
  const type = TYPES[coupon.tipo_vale] ?? ECouponType.PRODUCTS;
  const { es = "", va = "" } = coupon.articulo ?? {};
  return [
    {
      ...common,
      type,
      source: ECouponGroup.OTHER_COUPONS,
      name: { es: coupon.descripcion_es ?? "", va: coupon.descripcion_va ?? "" },
      image: coupon.img,
      validity: {
        fromDate: dayOf(coupon.fecha_desde),
        toDate: dayOf(coupon.fecha_hasta),
        applyFromAmount: Number(coupon.importe_previo ?? 0),
      },
      worker: workerOf(coupon.codigo_vale, coupon),
      products: type === ECouponType.PRODUCTS ? [{ name: { es, va } }] : undefined,
    },
  ];
}

/** The member's coupons at the old member service. */
export const couponsDatasourceV1 = {
  /** `document` is the number of the member's identity document. */
  async getCoupons(source: ECouponSource, document: string) {
    const [savingsCoupons, dayOffers] = await Promise.all([
      new TaskGetOffers(TipoOferta.OTRAS).getOffers(),
      new TaskGetOffers(TipoOferta.DIA).getOffers(),
    ]);
    const owner = StringUtils.removeLeadingDNICeros(document);
    const coupons = [
      ...dayOffers.flatMap((offer) => toDayOffer(offer, owner)),
      ...savingsCoupons.flatMap((coupon) => toSavingsCoupon(coupon, owner)),
    ];
    return finishCoupons(coupons, source);
  },
};
