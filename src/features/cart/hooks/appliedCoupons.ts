import type { Id } from "#/core/model/Id";
import { useAppSelector } from "#/core/state/AppStore";
import { ECouponImportType } from "#/features/offers/model/CouponEntity";

/** The coupons, offers and promotional codes that are applied to the cart. */
export const useAppliedCoupons = () =>
  useAppSelector((state) => state.ShoppingCarReducer.selectedProducts?.appliedPromotions);

/** Whether the coupon or the offer of that id is applied to the cart. */
export function useIsCouponApplied(id?: Id) {
  const isSame = (other?: Id) => Boolean(id) && String(other) === String(id);
  return useAppSelector(({ ShoppingCarReducer: { selectedProducts } }) =>
    Boolean(selectedProducts?.appliedPromotions?.some(({ couponId, offerId }) => isSame(couponId) || isSame(offerId))),
  );
}

/** Whether the delivery zone takes promotional codes. */
export const useEnabledPromotionalCodes = () =>
  useAppSelector((state) => state.TolUserDataReducer.canAddPromotionalCodeState !== "false");

/** The promotional codes that are applied to the cart: those of its coupons that are shown nowhere else. */
export function useUserPromotionalCodeApplied() {
  const applied = useAppliedCoupons() ?? [];
  const coupons = useAppSelector((state) => state.CouponsReducer.allTolCoupons);
  const isPromotionalCode = (couponId: Id) => {
    const visibility = coupons.find(({ id }) => String(id) === String(couponId))?.visibilityConfig;
    return Boolean(visibility) && !Object.values(visibility ?? {}).some(Boolean);
  };
  return applied.flatMap(({ couponId, shortDescription, discount }) =>
    couponId && isPromotionalCode(couponId)
      ? [{ id: couponId, name: shortDescription, import: discount, importType: ECouponImportType.FIXED }]
      : [],
  );
}
