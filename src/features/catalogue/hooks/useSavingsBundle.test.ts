import { isPromotionDiscountLoteAdded } from "./useSavingsBundle";

it.each([
  ["its coupon is applied", { coupons: [{ id: 1, promotionId: 7 }], appliedCoupons: [{ couponId: 1 }] }, true],
  ["its offer is applied", { offers: [{ id: 2, promotionId: "7" }], appliedOffers: [{ offerId: 2 }] }, true],
  ["its coupon waits", { coupons: [{ id: 1, promotionId: 7 }], appliedCoupons: [{ couponId: 3 }] }, false],
  ["another bundle is applied", { coupons: [{ id: 1, promotionId: 8 }], appliedCoupons: [{ couponId: 1 }] }, false],
])("a bundle is in the cart only when its discount is applied: %s", (_, cart, isAdded) => {
  expect(isPromotionDiscountLoteAdded(7, cart)).toBe(isAdded);
});
