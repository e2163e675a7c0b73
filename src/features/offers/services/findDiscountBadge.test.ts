import type { TolProduct, TolProductPromotion } from "#/features/catalogue/model/TolProduct";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import type { CouponEntity } from "../model/CouponEntity";
import { findDiscountBadge } from "./findDiscountBadge";

const { PINK_EA75AA, BLUE_00A1CF, ORANGE_E03B1C } = AppColors;
const { IC_CHECK_GROWS, IC_LOTE_DISCOUNT, IC_PINK_STAR, IC_PERCENTAGE_BLUE, IC_PERCENTAGE_ORANGE } = AppImages;

const product = (promotions: { offer?: object; coupon?: object } = {}) =>
  ({
    id: 7,
    offers: promotions.offer && [{ id: 1, visibleProductWidget: true, ...promotions.offer } as TolProductPromotion],
    coupons: promotions.coupon && [{ id: 2, ...promotions.coupon } as TolProductPromotion],
  }) as TolProduct;

const discount = (quantity: number, type: string, fields: object = {}) => ({
  a: { id: 2, source: "OTHER_COUPONS", import: { quantity, type }, products: [{ id: 7 }], ...fields } as CouponEntity,
});
const euros = discount(1.5, "FIXED");
const percent = discount(15, "PERCENT", { source: "FAVOURITES" });

const badgeOf = (shown: TolProduct, coupons = {}, favourites = {}, showCouponLabel = true) =>
  findDiscountBadge(shown, coupons, favourites, { showCouponLabel });

it.each([
  ["Riviro Deduv", { promotionType: 2, amount: 1.5 }, IC_CHECK_GROWS, "+ 1,50\u00a0€"],
  ["Riviro Deduv in percent", { promotionType: 2, discount: 10 }, IC_CHECK_GROWS, "+ 10 %"],
  ["a savings bundle", { applicationTargetType: 11 }, IC_LOTE_DISCOUNT, undefined],
])("shows the store's offer of %s rather than the member's coupon", (_, offer, image, text) => {
  const label = text && { text, color: ORANGE_E03B1C };
  expect(badgeOf(product({ offer }), euros)).toEqual({ image, ...(label && { label }) });
});

it("shows the price per piece of a pack, unless the store hides the pack", () => {
  const pack = { promotionType: 0, sectionUnits: 3, amount: 1.25 };
  expect(badgeOf(product({ offer: pack }))).toEqual({ pack: ["EN PACK", "3 uds", "1,25\u00a0€/ud"] });
  const hidden = product({ offer: { ...pack, visibleProductWidget: false } });
  expect(badgeOf(hidden, euros)).toEqual({ image: IC_PERCENTAGE_BLUE });
});

it.each([
  ["a favourite", {}, percent, IC_PINK_STAR, { text: "+ 15 %", color: PINK_EA75AA }],
  ["a coupon", euros, {}, IC_PERCENTAGE_BLUE, { text: "- 1,50\u00a0€", color: BLUE_00A1CF }],
  ["a favourite with a coupon", euros, percent, IC_PINK_STAR, { text: "+ 1,50\u00a0€", color: BLUE_00A1CF }],
  [
    "a worker's coupon",
    discount(10, "PERCENT", { worker: {} }),
    {},
    IC_PERCENTAGE_ORANGE,
    { text: "- 10 %", color: BLUE_00A1CF },
  ],
])("marks %s on the product's card, but not on its page", (_, coupons, favourites, image, label) => {
  expect(badgeOf(product(), coupons, favourites)).toEqual({ image, label });
  expect(badgeOf(product(), coupons, favourites, false)).toEqual({});
});

it("shows no amount for a coupon that covers more than this product", () => {
  expect(badgeOf(product({ coupon: { applicationTargetType: 3 } }), euros)).toEqual({ image: IC_PERCENTAGE_BLUE });
  expect(badgeOf(product())).toBeUndefined();
});
