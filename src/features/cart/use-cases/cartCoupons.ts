import type { Id } from "#/core/model/Id";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { TaskTOLValidatePromotionalCode } from "../api/couponCalls";
import { shoppingCartRepository } from "../data/shoppingCartRepository";
import { showCartAfter } from "../services/storedCart";

const ownRepository = { shoppingCartRepository };

/** Only a coupon of the online store can go into its cart. Throws without a value for any other. */
function needOnlineId(coupon: CouponEntity | undefined) {
  if (!coupon?.isOnlineAvailable || !coupon.id) throw undefined;
  return coupon.id;
}

/** Rejects with "COUPON_NOT_ADDED_FOR_QUANTITY" when the cart is too small for the coupon. */
export const asUserAddCouponByIdToShoppingCart = (couponId: Id, repositories = ownRepository) =>
  showCartAfter(repositories.shoppingCartRepository.setCoupon(couponId));

export const asUserRemoveCouponByIdFromShoppingCart = (couponId: Id, repositories = ownRepository) =>
  showCartAfter(repositories.shoppingCartRepository.removeCoupon(couponId));

export const asUserAddCouponToShoppingCart = async (coupon?: CouponEntity, repositories = ownRepository) =>
  asUserAddCouponByIdToShoppingCart(needOnlineId(coupon), repositories);

export const asUserRemoveCouponFromShoppingCart = async (coupon?: CouponEntity, repositories = ownRepository) =>
  asUserRemoveCouponByIdFromShoppingCart(needOnlineId(coupon), repositories);

/** Applies the coupon for which a promotional code stands. Gives the coupon's id. */
export async function asUserAddPromotionalCodeToShoppingCart(code: string, repositories = ownRepository) {
  const answer = await new TaskTOLValidatePromotionalCode().makeCallWithTokenControl(code);
  if (!answer?.couponId) throw undefined;
  await asUserAddCouponByIdToShoppingCart(answer.couponId, repositories);
  return answer.couponId;
}
