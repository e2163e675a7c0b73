import type { Id } from "#/core/model/Id";
import { AppStore, useAppSelector } from "#/core/state/AppStore";
import { useAppLocateText } from "#/core/state/transformAppLocaleText";
import { StringUtils } from "#/ui/format/StringUtils";
import type { CouponEntity } from "../model/CouponEntity";
import { getCouponById, listCoupons } from "../services/couponLookUps";

/** The coupon of that id in the online store. */
export const useCouponById = (id?: Id) => useAppSelector((state) => getCouponById(id, listCoupons(state)));

export const useCouponByCode = (code?: string) =>
  useAppSelector(({ CouponsReducer, MisFavoritosReducer }) =>
    code ? (CouponsReducer.coupons[code] ?? MisFavoritosReducer.favoritesList[code]) : undefined,
  );

/** The name in the app's language. Its amounts do not break over two lines. */
export const useCouponName = ({ name }: CouponEntity) => StringUtils.keepAmountsWhole(useAppLocateText(name));

/** Whether the member has saved a coupon for the till. */
export const useIsUseSavedOffer = (offer?: CouponEntity) =>
  useAppSelector((state) => (offer ? state.CouponsSavedReducer.coupons[offer.couponCode] : false));

/** The coupons that the member has saved for the till. */
export function useUserSavedOffers() {
  const saved = useAppSelector((state) => state.CouponsSavedReducer.coupons);
  const coupons = useAppSelector((state) => state.CouponsReducer.coupons);
  return Object.values(coupons).filter(({ couponCode }) => saved[couponCode]);
}

const inOrder = (coupons: Record<string, CouponEntity>) =>
  Object.values(coupons).sort((a, b) => (a.order || 0) - (b.order || 0));

/** The month's favourites offers. */
export const useFavoritesList = () => inOrder(useAppSelector((state) => state.MisFavoritosReducer.favoritesList));

export const useCouponsProcessing = () => useAppSelector((state) => state.CouponsReducer.processing);

const VISIBILITY = { ofertas: "visibleInCouponList", checkout: "visibleInCheckout" } as const;

/** The member's coupons: those meant for a place, or all. None while the month's are being prepared. */
export function useOffersList(filter?: keyof typeof VISIBILITY) {
  const coupons = useAppSelector((state) => state.CouponsReducer.coupons);
  const isMeant = ({ visibilityConfig }: CouponEntity) =>
    !filter || !visibilityConfig || visibilityConfig[VISIBILITY[filter]];
  const isProcessing = useCouponsProcessing();
  return { allOffers: isProcessing ? [] : inOrder(coupons).filter(isMeant) };
}

/** Whether the member lets the club learn from what they buy. */
export const useIsUserSegmentationActive = () =>
  useAppSelector((state) => !state.UserReducer.userData?.configuracion?.isInfoSegmentationRestrained);

/** Whether all coupons have a short code for the till: those of the online store alone have none. */
export const areCouponsValid = (coupons = Object.values(AppStore.getState().CouponsReducer.coupons)) =>
  coupons.every(({ ncorof }) => Boolean(ncorof));

export const useAreCouponsValid = () =>
  useAppSelector((state) => areCouponsValid(Object.values(state.CouponsReducer.coupons)));
