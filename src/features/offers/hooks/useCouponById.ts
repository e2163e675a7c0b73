import type { Id } from "#/core/model/Id";
import { useAppSelector } from "#/core/state/AppStore";
import { getCouponById, listCoupons } from "../services/couponLookUps";

/** The coupon of that id in the online store. */
export const useCouponById = (id?: Id) => useAppSelector((state) => getCouponById(id, listCoupons(state)));
