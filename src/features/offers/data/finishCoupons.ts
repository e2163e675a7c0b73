import type { Id } from "#/core/model/Id";
import { AppStore } from "#/core/state/AppStore";
import { type CouponEntity, ECouponSource } from "../model/CouponEntity";
import { CouponsSliceActions } from "../model/CouponsReducer";
import { joinInTime } from "./joinInTime";
import { mergeTolCoupons } from "./mergeTolCoupons";

/** The member service knows nothing of the online store. */
export type MemberCoupon = Omit<CouponEntity, "isOnlineAvailable" | "isOfflineAvailable">;

/** Lists a member service's coupons by their codes, joined with the online store's. */
export async function finishCoupons(coupons: MemberCoupon[], source: ECouponSource) {
  const isForStore = source === ECouponSource.TOL;
  const byCode: Record<string, CouponEntity> = Object.fromEntries(
    coupons.map((coupon) => [
      coupon.couponCode,
      { ...coupon, isOfflineAvailable: true, isOnlineAvailable: isForStore ? false : undefined },
    ]),
  );
  if (!isForStore) return byCode;
  return joinInTime(
    byCode,
    mergeTolCoupons(byCode),
    () => AppStore.getState().CouponsReducer.coupons,
    (coupons) => AppStore.dispatch(CouponsSliceActions.addCoupons({ coupons })),
  );
}

interface Worker {
  cod_tra?: string;
  nombre?: string;
  apellido1?: string;
  apellido2?: string;
}

/** The worker of the chain that a coupon is for. The codes of such coupons all begin alike. */
export const workerOf = (code: Id, { cod_tra = "", nombre = "", apellido1 = "", apellido2 = "" }: Worker) =>
  String(code).startsWith("2991") ? { code: cod_tra, name: [nombre, apellido1, apellido2].join(" ") } : undefined;
