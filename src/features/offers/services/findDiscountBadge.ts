import { EApplicationTargetType } from "#/features/catalogue/model/EApplicationTargetType";
import { EPromotionType } from "#/features/catalogue/model/EPromotionType";
import type { TolProduct, TolProductPromotion } from "#/features/catalogue/model/TolProduct";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { inEuros } from "#/ui/format/inEuros";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { type CouponEntity, ECouponGroup, ECouponImportType } from "../model/CouponEntity";
import { getCouponById, getCouponByProductId, isProductFavorite } from "./couponLookUps";
import { TolCouponsServices } from "./TolCouponsServices";

type DiscountBadge = {
  image?: number;
  /** The lines of a box that takes the image's place. */
  pack?: string[];
  label?: { text: string; color: string };
};

type Coupons = Record<string, CouponEntity>;

const packOf = ({ sectionUnits, amount }: TolProductPromotion) => [
  TR(I18nConstants.TR_EN_PACK).toUpperCase(),
  TR(I18nConstants.TR_PLACEHOLDER_UNIDADES, Number(sectionUnits)),
  ...(amount ? [TR(I18nConstants.TR_PLACEHOLDER_PRECIO_UNIDAD, CommonUtils.formatNumber(amount))] : []),
];

const savingOf = ({ amount, discount = 0 }: TolProductPromotion) =>
  amount ? inEuros(amount) : TR(I18nConstants.TR_X_PERCENT, discount);

/** Coupons for sections or sets of products do not lower the price of a single product. */
const isForSingleProducts = (coupon?: TolProductPromotion) =>
  coupon?.applicationTargetType !== EApplicationTargetType.SECTIONS &&
  coupon?.applicationTargetType !== EApplicationTargetType.LOTES_DE_PRODUCTOS;

function couponLabel({ source, import: { quantity, type } }: CouponEntity, isFavourite: boolean) {
  const saving =
    type === ECouponImportType.PERCENT
      ? TR(I18nConstants.TR_X_PERCENT, CommonUtils.formatNumber(quantity, 0))
      : inEuros(quantity);
  return {
    text: `${isFavourite ? "+" : "-"} ${saving}`,
    color: source === ECouponGroup.FAVOURITES ? AppColors.PINK_EA75AA : AppColors.BLUE_00A1CF,
  };
}

/**
 * The badge of a product's discount: the store's offers come first, then the member's favourites and coupons. `offer`
 * is the coupon from which the product was opened. Undefined without a discount.
 */
export function findDiscountBadge(
  product: TolProduct | undefined,
  coupons: Coupons,
  favourites: Coupons,
  { offer, showCouponLabel }: { offer?: CouponEntity; showCouponLabel?: boolean } = {},
): DiscountBadge | undefined {
  const [firstOffer] = product?.offers ?? [];
  const [firstCoupon] = product?.coupons ?? [];
  const held = [...Object.values(coupons), ...Object.values(favourites)];
  const isFavourite = isProductFavorite(product, favourites) || offer?.source === ECouponGroup.FAVOURITES;
  const discountImage = TolCouponsServices.getDiscountImage(product);
  const visibleOffer = firstOffer?.visibleProductWidget ? firstOffer : undefined;
  const coupon = offer ?? getCouponById(firstCoupon?.id, held) ?? getCouponByProductId(product?.id, held);
  if (!discountImage && !visibleOffer && !coupon && !isFavourite) return undefined;

  const badge: DiscountBadge = {};
  if (discountImage && discountImage !== AppImages.IC_PACK) badge.image = discountImage;
  else if (discountImage && visibleOffer?.sectionUnits) badge.pack = packOf(visibleOffer);
  else if (isFavourite && showCouponLabel) badge.image = AppImages.IC_PINK_STAR;
  else if (coupon && showCouponLabel) {
    badge.image = coupon.worker ? AppImages.IC_PERCENTAGE_ORANGE : AppImages.IC_PERCENTAGE_BLUE;
  }

  if (visibleOffer?.promotionType === EPromotionType.RIVIRO_DEDUV) {
    badge.label = { text: `+ ${savingOf(visibleOffer)}`, color: AppColors.ORANGE_E03B1C };
  } else if (showCouponLabel && !discountImage && coupon && isForSingleProducts(firstCoupon)) {
    badge.label = couponLabel(coupon, isFavourite);
  }
  return badge;
}
