import { shallowEqual } from "react-redux";
import type { Id } from "#/core/model/Id";
import { AppStore, useAppSelector } from "#/core/state/AppStore";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import type { TolShoppingCart } from "#/features/cart/model/TolShoppingCart";
import { AppImages } from "#/ui/theme/AppImages";
import type { TolProductPromotion } from "../model/TolProduct";

type CartData = TolShoppingCart["productsData"];

const cartInState = () => AppStore.getState().ShoppingCarReducer.selectedProducts?.productsData;

/** Whether the cart counts the discount of a savings bundle. */
export function isPromotionDiscountLoteAdded(promotionId?: Id, cart: CartData = cartInState()): boolean {
  if (!cart || !promotionId) return false;
  const { coupons = [], offers = [], appliedCoupons = [], appliedOffers = [] } = cart;
  const isBundle = (promotion: { promotionId?: Id }) => String(promotion.promotionId) === String(promotionId);
  const coupon = coupons.find(isBundle);
  const offer = offers.find(isBundle);
  return (
    (!!coupon && appliedCoupons.some(({ couponId }) => couponId === coupon.id)) ||
    (!!offer && appliedOffers.some(({ offerId }) => offerId === offer.id))
  );
}

export const useIsPromotionDiscountLoteAdded = (promotionId?: Id) =>
  useAppSelector((state) =>
    isPromotionDiscountLoteAdded(promotionId, state.ShoppingCarReducer.selectedProducts?.productsData ?? {}),
  );

/** Those of some savings bundles whose discount the cart does not count yet. */
export const useIncompleteLotes = (lotes: TolProductPromotion[]) =>
  useAppSelector(({ ShoppingCarReducer }) => {
    const cart = ShoppingCarReducer.selectedProducts?.productsData ?? {};
    return lotes.filter(({ promotionId }) => !isPromotionDiscountLoteAdded(promotionId, cart));
  }, shallowEqual);

/** The picture of savings bundles, whose text is in the app's language. */
export const useLoteDiscountImage = () =>
  useAppLanguage() === "ca" ? AppImages.IC_LOTE_DISCOUNT_VL : AppImages.IC_LOTE_DISCOUNT;
