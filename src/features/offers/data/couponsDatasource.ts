import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { whenNoData } from "#/core/requests/call";
import { StringUtils } from "#/ui/format/StringUtils";
import {
  type DayOfferV2,
  EMarketingCodeType,
  type SavingsCouponV2,
  TaskGetAppCuponesAhorro,
} from "../api/couponCallsV2";
import {
  type CouponProduct,
  ECouponGroup,
  ECouponImportType,
  type ECouponSource,
  ECouponType,
  importTypeOf,
} from "../model/CouponEntity";
import { finishCoupons, type MemberCoupon, workerOf } from "./finishCoupons";

const dayOf = (text: string) => dayjs(text, DateFormats.YYYY_MM_DD);

const TYPES: Partial<Record<EMarketingCodeType, ECouponType>> = {
  [EMarketingCodeType.TOTAL_COMPRA]: ECouponType.VEREZOABLE,
  [EMarketingCodeType.AGRUPACION]: ECouponType.PROMOTION,
  [EMarketingCodeType.LOTE]: ECouponType.PROMOTION,
};

function productsOf({ articulo, descripcion2, descripcion2_va }: DayOfferV2): CouponProduct[] {
  const label = articulo?.descripcion_etiqueta_articulo;
  return (
    articulo?.articulos_lote?.flatMap((line) => {
      const code = line.articulo?.codigo_articulo;
      return code ? [{ coddet: String(code), name: { es: "", va: "" } }] : [];
    }) ?? [{ name: { es: label, va: label }, description: { es: descripcion2, va: descripcion2_va } }]
  );
}

function toDayOffer(offer: DayOfferV2, document: string): MemberCoupon[] {
  const type = importTypeOf(offer.tipo_descuento);
  if (!type) return [];
  return [
    {
      couponCode: `${offer.promovil.vale}#${document}`,
      type: ECouponType.PRODUCTS,
      source: ECouponGroup.DAY_COUPONS,
      ncorof: offer.promovil.vale_corto,
      reference: "",
      name: { es: offer.descripcion, va: offer.descripcion_va },
      description: { es: offer.txt_es ?? "", va: offer.txt_va ?? "" },
      order: offer.articulo?.codigo_seccion ?? 0,
      image: offer.imagen,
      import: { quantity: Number(offer.importe_descuento), type },
      validity: { fromDate: dayOf(offer.fecha_desde), toDate: dayOf(offer.fecha_hasta), applyFromAmount: 0 },
      products: productsOf(offer),
    },
  ];
}

function toSavingsCoupon(coupon: SavingsCouponV2, document: string): MemberCoupon {
  const { vale, vale_corto, fecha_caducidad } = coupon.promovil;
  const type = TYPES[coupon.tipo_codigo_marketing] ?? ECouponType.PRODUCTS;
  const { descripcion_es: es = "", descripcion_va: va = "" } = coupon;
  return {
    couponCode: `${vale}#${document}`,
    type,
    source: ECouponGroup.OTHER_COUPONS,
    ncorof: vale_corto,
    name: { es, va },
    description: { es: coupon.txt_es ?? "", va: coupon.txt_va ?? "" },
    order: 0,
    image: coupon.imagen,
    import: {
      quantity: Number(coupon.importe_vale),
      type: coupon.tipo_valor_marketing === 0 ? ECouponImportType.FIXED : ECouponImportType.PERCENT,
    },
    validity: {
      fromDate: dayOf(coupon.fecha_desde),
      toDate: dayOf(fecha_caducidad),
      applyFromAmount: Number(coupon.importe_previo ?? 0),
    },
    worker: workerOf(vale, coupon),
    products: type === ECouponType.PRODUCTS ? [{ name: { es, va } }] : undefined,
  };
}

/** The member's coupons at the new member service. */
export const couponsDatasource = {
  /** `document` is the number of the member's identity document. */
  async getCoupons(source: ECouponSource, document: string) {
    const { data } = await new TaskGetAppCuponesAhorro().executeAsPromise().catch(whenNoData({ data: undefined }));
    const owner = StringUtils.removeLeadingDNICeros(document);
    const dayOffers = data?.OH?.data?.flatMap((offer) => toDayOffer(offer, owner)) ?? [];
    const savingsCoupons = data?.CA?.data?.map((coupon) => toSavingsCoupon(coupon, owner)) ?? [];
    return finishCoupons([...dayOffers, ...savingsCoupons], source);
  },
};
