import type { Id } from "#/core/model/Id";
import { StringUtils } from "#/ui/format/StringUtils";
import { TaskTOLGetUserCoupons } from "../api/TaskTOLGetUserCoupons";
import { type CouponEntity, type CouponProduct, ECouponGroup, ECouponType } from "../model/CouponEntity";
import type { TolUserCoupon } from "../model/TolUserCoupon";

/** A favourites offer as either member service gives it. */
export type FavouriteOffer = Pick<
  CouponEntity,
  "reference" | "ncorof" | "order" | "image" | "import" | "name" | "description" | "validity" | "segmentation"
> & {
  article: Id;
  number: Id;
  /** The products of a bundle. */
  lines: { code?: Id; label?: string }[];
  /** The product counts also where the online store does not have it. */
  keepsProduct?: boolean;
};

const inBothLanguages = (text = "") => ({ es: text, va: text });

const productIdOf = (coupon?: TolUserCoupon) => coupon?.promotion?.applicationTypeData?.section?.productId;

function toProduct(name: CouponEntity["name"], twin?: TolUserCoupon): CouponProduct {
  const { productData, priceData } = twin?.product ?? {};
  const brand = inBothLanguages(productData?.brand?.name);
  return { id: productIdOf(twin), name, priceData, brand, description: inBothLanguages(productData?.largeDescription) };
}

/** Puts favourites offers under their codes, joined with what the online store knows of them unless that fails. */
export async function joinFavourites(offers: FavouriteOffer[], document: string) {
  const answer = await new TaskTOLGetUserCoupons().makeCallWithTokenControl().catch(() => undefined);
  const ofStore = new Map(answer?.coupons?.map((coupon) => [coupon.code, coupon]));
  const owner = StringUtils.removeLeadingDNICeros(document);

  function toCoupon({ article, number, lines, keepsProduct, ...offer }: FavouriteOffer): CouponEntity {
    const couponCode = `${article}%%${number}%%#${owner}`;
    const twin = ofStore.get(couponCode);
    const bundle = lines.flatMap(({ code, label }) => {
      const line = ofStore.get(`${couponCode}#${code}`);
      return line ? [{ id: productIdOf(line), name: inBothLanguages(label), priceData: line.product?.priceData }] : [];
    });
    const single = twin || keepsProduct ? [toProduct(offer.name, twin)] : [];
    return {
      ...offer,
      couponCode,
      id: twin?.id,
      type: ECouponType.PRODUCTS,
      source: ECouponGroup.FAVOURITES,
      isOnlineAvailable: answer?.coupons && (Boolean(twin) || bundle.length > 0),
      isOfflineAvailable: true,
      products: bundle.length ? bundle : single,
    };
  }

  return Object.fromEntries(offers.map(toCoupon).map((coupon) => [coupon.couponCode, coupon]));
}
