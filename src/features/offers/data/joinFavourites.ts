import { inBothLanguages } from "#/core/model/BilingualText";
import type { Id } from "#/core/model/Id";
import { AppStore } from "#/core/state/AppStore";
import { StringUtils } from "#/ui/format/StringUtils";
import { TaskTOLGetUserCoupons } from "../api/TaskTOLGetUserCoupons";
import { type CouponEntity, type CouponProduct, ECouponGroup, ECouponType } from "../model/CouponEntity";
import { MisFavoritosSliceActions } from "../model/MisFavoritosReducer";
import type { TolUserCoupon } from "../model/TolUserCoupon";
import { joinInTime } from "./joinInTime";

/** A favourites offer as either member service gives it. */
export type FavouriteOffer = Pick<
  CouponEntity,
  "reference" | "ncorof" | "order" | "image" | "import" | "name" | "description" | "validity" | "segmentation"
> & {
  article: Id;
  number: Id;
  /** The products of a bundle. */
  lines: { code?: Id; label?: string }[];
  /** Keeps the product even if the online store does not have it. */
  keepsProduct?: boolean;
};

const productIdOf = (coupon?: TolUserCoupon) => coupon?.promotion?.applicationTypeData?.section?.productId;

function toProduct(name: CouponEntity["name"], twin?: TolUserCoupon): CouponProduct {
  const { productData, priceData } = twin?.product ?? {};
  const brand = inBothLanguages(productData?.brand?.name);
  return { id: productIdOf(twin), name, priceData, brand, description: inBothLanguages(productData?.largeDescription) };
}

type StoreCoupons = Map<string, TolUserCoupon>;

function toCoupon(favourite: FavouriteOffer, owner: string, ofStore?: StoreCoupons): CouponEntity {
  const { article, number, lines, keepsProduct, ...offer } = favourite;
  const couponCode = `${article}%%${number}%%#${owner}`;
  const twin = ofStore?.get(couponCode);
  const bundle = lines.flatMap(({ code, label }) => {
    const line = ofStore?.get(`${couponCode}#${code}`);
    return line ? [{ id: productIdOf(line), name: inBothLanguages(label), priceData: line.product?.priceData }] : [];
  });
  const single = twin || keepsProduct ? [toProduct(offer.name, twin)] : [];
  return {
    ...offer,
    couponCode,
    id: twin?.id,
    type: ECouponType.PRODUCTS,
    source: ECouponGroup.FAVOURITES,
    isOnlineAvailable: ofStore && (Boolean(twin) || bundle.length > 0),
    isOfflineAvailable: true,
    products: bundle.length ? bundle : single,
  };
}

/** Lists favourites offers by their codes, joined with what the online store knows of them. */
export function joinFavourites(offers: FavouriteOffer[], document: string) {
  const owner = StringUtils.removeLeadingDNICeros(document);
  function join(ofStore?: StoreCoupons) {
    const coupons = offers.map((offer) => toCoupon(offer, owner, ofStore));
    return Object.fromEntries(coupons.map((coupon) => [coupon.couponCode, coupon]));
  }

  const asked = new TaskTOLGetUserCoupons().makeCallWithTokenControl();
  return joinInTime(
    join(),
    asked.then(({ coupons }) => join(coupons && new Map(coupons.map((coupon) => [coupon.code, coupon])))),
    () => AppStore.getState().MisFavoritosReducer.favoritesList,
    (response) => AppStore.dispatch(MisFavoritosSliceActions.addCoupons({ response })),
  );
}
