import { get } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { storeUserId } from "#/core/state/heldMember";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { TolUserCoupon } from "../model/TolUserCoupon";

interface UserCoupons {
  coupons?: TolUserCoupon[];
}

/** While it lasts the store's coupons count as up to date: to look for new ones again would only take time. */
interface Pause {
  userId: string;
  end: number;
  answer?: UserCoupons;
}

const PAUSE_MS = 10_000;

let lastPause: Pause | undefined;

/** The pause of the member who asks. */
const currentPause = () =>
  lastPause && lastPause.userId === storeUserId() && performance.now() < lastPause.end ? lastPause : undefined;

export const TaskTOLGetUserCouponsCache = {
  /** The last answer while it is up to date. */
  read: () => currentPause()?.answer,

  /** Call it when the member has got a coupon: the next load then looks for it. */
  forget() {
    lastPause = undefined;
  },
};

/** Loads the member's coupons from the online store, which looks for new ones first unless it is told not to. */
export const TaskTOLGetUserCoupons = storeCall(({ forceUpdate = true }: { forceUpdate?: boolean }) => {
  const running = currentPause();
  const pause: Pause = running ?? { userId: storeUserId(), end: performance.now() + PAUSE_MS };
  lastPause = pause;
  return get<UserCoupons>(
    ApiUrls.URL_TOL_GET_USER_COUPONS(),
    { forceUpdate: forceUpdate && !running },
    (answer: UserCoupons) => {
      pause.answer = answer;
      return answer;
    },
  );
});
