import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { transformAppLocaleText } from "#/core/state/transformAppLocaleText";
import { type CouponEntity, ECouponGroup } from "#/features/offers/model/CouponEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { getLocale } from "#/i18n/locale";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { EPromotionType } from "../model/EPromotionType";
import { getProductPrice } from "../model/productPrices";
import type { TolProduct, TolProductPromotion } from "../model/TolProduct";
import { getPriceByUnit } from "./getPriceByUnit";

export const DATE_FROM_FORMAT = DateFormats.YYYYMMDD;
export const DATE_TO_FORMAT = DateFormats.DD__MM__YYYY;

/** Writes a date in another format. */
export const formatDate = (date?: string, to: string = DATE_TO_FORMAT, from: string = DATE_FROM_FORMAT) =>
  date ? dayjs(date, from).format(to) : "";

/** A record of the online store always tells how the product is sold. */
const isStoreProduct = (product?: TolProduct): product is TolProduct => !!product?.productType;

const duringText = (from: string, to: string) => TR(I18nConstants.TR_OFERTA_DESDE_HASTA_PLACEHOLDER, from, to);

function explainCoupon({ source, validity, description }: CouponEntity) {
  const { fromDate, toDate, applyFromAmount } = validity;
  const during = duringText(fromDate.format(DATE_TO_FORMAT), toDate.format(DATE_TO_FORMAT));
  const conditions = transformAppLocaleText(description, getLocale());
  if (source === ECouponGroup.FAVOURITES) return [TR(I18nConstants.TR_ACUMULAS_EN_TU_CHEQUE), during];
  if (source === ECouponGroup.DAY_COUPONS) return [during, conditions];
  return [
    during,
    ...(applyFromAmount ? [`${TR(I18nConstants.TR_POR_LA_COMPRA_SUPERIOR_A_PLACEHOLDER, applyFromAmount)} €.`] : []),
    conditions || TR(I18nConstants.TR_DESCUENTO_VALIDO_PARA_UN_SOLO_USO),
  ];
}

function explainOffer({ promotionType, from, to }: Partial<TolProductPromotion> = {}) {
  const isExplained =
    promotionType === EPromotionType.AHORA_MAS_BARATO || promotionType === EPromotionType.RIVIRO_DEDUV;
  return isExplained ? [duringText(formatDate(from), formatDate(to)), ""] : [];
}

/** The texts and pictures with which a product is shown, or the coupon that stands for it. */
export const ProductTextFormatter = {
  getProductImages(product?: TolProduct): { uri: string }[] {
    if (!isStoreProduct(product)) return [];
    if (product.media?.length) return product.media.map(({ url }) => ({ uri: url }));
    const { imageURL } = product.productData;
    return imageURL ? [{ uri: imageURL }] : [];
  },

  getProductName(product?: TolProduct, coupon?: CouponEntity): string {
    if (!isStoreProduct(product)) return transformAppLocaleText(coupon?.name, getLocale());
    const { format, name } = product.productData;
    return format ? `${format} - ${name}` : name;
  },

  getProductDescription(product?: TolProduct, coupon?: CouponEntity): string | undefined {
    if (isStoreProduct(product)) return product.productData.description;
    return transformAppLocaleText(coupon?.products?.[0]?.description, getLocale());
  },

  getProductPrice(product?: TolProduct, showsZero = true): string {
    if (!isStoreProduct(product)) return "";
    const { price, offerPrice } = getProductPrice(product);
    const amount = offerPrice || price;
    return amount || showsZero ? inEuros(amount) : "";
  },

  getPriceByUnit,

  /** When and how a discount counts, a line for each condition. A coupon goes before the product's own offer. */
  getProductDiscountExplained(product?: TolProduct, coupon?: CouponEntity): string {
    const lines = coupon && coupon.source in ECouponGroup ? explainCoupon(coupon) : explainOffer(product?.offers?.[0]);
    return lines.join("\n");
  },

  /** The minimum purchase online, where the chain's workers have another one in the stores. */
  getCouponDiscountTextForRuviziWorkers({ worker, validity }: CouponEntity): string {
    const { applyFromAmount, applyFromOnlineAmount } = validity;
    return worker && applyFromOnlineAmount && applyFromOnlineAmount !== applyFromAmount
      ? TR(I18nConstants.TR_EN_COMPRA_ONLINE_VALIDO_PARA_UNA_COMPRA_SUPERIOR_A_X, applyFromOnlineAmount)
      : "";
  },

  formatDate,
};
