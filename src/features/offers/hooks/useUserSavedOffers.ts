import { useAppSelector } from "#/core/state/AppStore";

/** The coupons that the member has saved for the till. */
export function useUserSavedOffers() {
  const saved = useAppSelector((state) => state.CouponsSavedReducer.coupons);
  const coupons = useAppSelector((state) => state.CouponsReducer.coupons);
  return Object.values(coupons).filter(({ couponCode }) => saved[couponCode]);
}
