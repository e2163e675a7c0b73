import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import {
  TaskDeleteNotPurchasableProduct,
  TaskRemoveCouponFromShoppingCard,
  TaskTolPutCouponIntoShoppingCart,
} from "../api/couponCalls";
import type { TolShoppingCart } from "../model/TolShoppingCart";

const { COUPON_NOT_ADDED_FOR_QUANTITY, GENERIC_ERROR, MEMBER_HAS_LEFT } = EServiceErrorCodes;

/** The store's code for a cart below the coupon's minimum. */
const CART_TOO_SMALL = "minImport.failed";

export const shoppingCartDatasource = {
  async putCouponIntoShoppingCart(couponId: Id): Promise<TolShoppingCart> {
    const { unappliedCoupons, ...cart } = await new TaskTolPutCouponIntoShoppingCart()
      .makeCallWithTokenControl(couponId)
      .catch((failure) => {
        throw failure === MEMBER_HAS_LEFT ? failure : GENERIC_ERROR;
      });
    const refusal = unappliedCoupons?.find((coupon) => String(coupon.couponId) === String(couponId));
    if (refusal) throw refusal.errorCode === CART_TOO_SMALL ? COUPON_NOT_ADDED_FOR_QUANTITY : GENERIC_ERROR;
    return cart;
  },

  removeCouponFromShoppingCart: (couponId: Id): Promise<TolShoppingCart> =>
    new TaskRemoveCouponFromShoppingCard().makeCallWithTokenControl(couponId),

  deleteNotPurchasableProduct: (id: Id) => new TaskDeleteNotPurchasableProduct().makeCallWithTokenControl(id),
};

const ownSource = { shoppingCartDatasource };

/** Changes of the cart other than those of its quantities. */
export const shoppingCartRepository = {
  /** Gives the cart with the coupon. */
  setCoupon: (couponId: Id, sources = ownSource) => sources.shoppingCartDatasource.putCouponIntoShoppingCart(couponId),

  /** Gives the cart without the coupon. */
  removeCoupon: (couponId: Id, sources = ownSource) =>
    sources.shoppingCartDatasource.removeCouponFromShoppingCart(couponId),

  deleteNotPurchasableProduct: (id: Id, sources = ownSource) =>
    sources.shoppingCartDatasource.deleteNotPurchasableProduct(id),
};
