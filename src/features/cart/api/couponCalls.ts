import type { Id } from "#/core/model/Id";
import { get, post, remove } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";
import { parseShoppingCart, type TolShoppingCart } from "../model/TolShoppingCart";
import { cartQuery } from "./cartQuery";

type CartWithUnappliedCoupons = TolShoppingCart & {
  unappliedCoupons?: { couponId: Id; errorCode: string }[];
};

function couponQuery() {
  const { selectedAddress } = AppStore.getState().TolUserDataReducer;
  const zone = selectedAddress?.shippingAreas?.[0]?.shippingZoneId ?? "";
  return `shippingZoneId=${encodeURIComponent(zone)}&${cartQuery()}`;
}

/**
 * Applies a coupon to the cart. If the store refuses the coupon, the call succeeds all the same, and lists it in
 * `unappliedCoupons`.
 */
export const TaskTolPutCouponIntoShoppingCart = storeCall((couponId: Id) =>
  post(
    `${ApiUrls.URL_TOL_SHOPPING_CART_COUPON()}?${couponQuery()}`,
    [{ id: couponId }],
    parseShoppingCart<CartWithUnappliedCoupons>,
  ),
);

export const TaskRemoveCouponFromShoppingCard = storeCall((couponId: Id) =>
  remove(
    `${ApiUrls.URL_TOL_SHOPPING_CART_COUPON()}/${encodeURIComponent(couponId)}?${couponQuery()}`,
    undefined,
    parseShoppingCart<TolShoppingCart>,
  ),
);

/** Takes a product out of the cart that can no longer be bought. */
export const TaskDeleteNotPurchasableProduct = storeCall((id: Id) =>
  remove(ApiUrls.URL_TOL_SHOPPING_DELETE_NOT_PURCHASABLE_PRODUCTS(id)),
);

/** Finds the coupon for which a promotional code stands. */
export const TaskTOLValidatePromotionalCode = storeCall((code: string) =>
  get<{ couponId?: Id } | undefined>(fillAddress(ApiUrls.URL_TOL_VALIDATE_PROMOTIONAL_CODE(), code)),
);
