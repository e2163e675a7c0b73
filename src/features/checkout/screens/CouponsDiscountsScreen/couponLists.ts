import { useState } from "react";
import { useAppSelector } from "#/core/state/AppStore";
import { useFavoritesList, useOffersList } from "#/features/offers/hooks/coupons";
import { type CouponEntity, ECouponType } from "#/features/offers/model/CouponEntity";
import type { TolUserCoupon } from "#/features/offers/model/TolUserCoupon";
import type { UserChequeEntity } from "#/features/vouchers/model/UserChequeEntity";

type VoucherOrOffer = { cheque: UserChequeEntity; offer?: undefined } | { offer: CouponEntity; cheque?: undefined };

/** The online store has a coupon for each of the member's vouchers. This gives the function that finds it. */
export function useOnlineCouponOfCheque() {
  const tolCheques = useAppSelector((state) => state.ChequesReducer.tolCheques);
  const userName = useAppSelector((state) => state.TolUserDataReducer.userName);
  return ({ vale }: UserChequeEntity): TolUserCoupon | undefined => tolCheques[`${vale}#${userName}`];
}

function isUsable(coupon?: TolUserCoupon) {
  const { uses = 0, verezoptions = 0 } = coupon?.verezoptionData ?? {};
  return Boolean(coupon?.promotion) && uses > verezoptions;
}

/** The discounts on the whole purchase: first the member's vouchers, then the club's offers of that kind. */
export function useVerezoableChequesAndOffers(): VoucherOrOffer[] {
  const cheques = useAppSelector((state) => state.ChequesReducer.chequesList);
  const couponOf = useOnlineCouponOfCheque();
  const { allOffers } = useOffersList();
  const isForCheckout = ({ type, isOnlineAvailable, visibilityConfig }: CouponEntity) =>
    type === ECouponType.VEREZOABLE && isOnlineAvailable && visibilityConfig?.visibleInCheckout;
  return [
    ...cheques.filter((cheque) => isUsable(couponOf(cheque))).map((cheque) => ({ cheque })),
    ...allOffers.filter(isForCheckout).map((offer) => ({ offer })),
  ];
}

/**
 * The offers on products that are not in the cart yet. When the member adds such a product on this screen its offer
 * stays in the list, so that nothing moves under the finger.
 */
export function useOffersAndFavoritesList(): CouponEntity[] {
  const favourites = useAppSelector((state) => state.MisFavoritosReducer.favoritesList);
  const coupons = useAppSelector((state) => state.CouponsReducer.coupons);
  const cart = useAppSelector((state) => state.ShoppingCarReducer.selectedProductsInfo);
  const [seen, setSeen] = useState({ favourites, coupons, cart });
  if (seen.favourites !== favourites || seen.coupons !== coupons) setSeen({ favourites, coupons, cart });

  const isInCart = ({ products }: CouponEntity) =>
    products?.every(({ id }) => seen.cart[Number(id ?? -1)] !== undefined) ?? false;
  const { allOffers } = useOffersList();
  return [...useFavoritesList(), ...allOffers]
    .filter((offer) => offer.isOnlineAvailable && offer.type !== ECouponType.VEREZOABLE && !isInCart(offer))
    .sort((a, b) => (a.order || 0) - (b.order || 0));
}
