import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { TolUserCoupon } from "../model/TolUserCoupon";

interface UserCoupons {
  coupons?: TolUserCoupon[];
}

const UPDATE_PAUSE_MS = 10_000;

/** Until then the store's coupons count as up to date: looking for new ones again would only cost time. */
let updatePauseEnd = Number.NEGATIVE_INFINITY;
const isUpToDate = () => performance.now() < updatePauseEnd;

let lastAnswer: { userId: string; coupons: UserCoupons } | undefined;

const storeUser = () => AppStore.getState().TolUserTokenReducer.tolUserId;

/** The last answer while it is up to date, for the member that it was given to. */
export const TaskTOLGetUserCouponsCache = {
  read: () => (isUpToDate() && lastAnswer?.userId === storeUser() ? lastAnswer.coupons : undefined),
};

/** Loads the member's coupons from the online store, which looks for new ones first unless it is told not to. */
export const TaskTOLGetUserCoupons = TolServiceBase(
  class extends TOLBaseRequest<UserCoupons> {
    private readonly userId = storeUser();
    private forceUpdate: boolean;

    constructor({ forceUpdate = true }: { forceUpdate?: boolean }) {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_USER_COUPONS());
      this.forceUpdate = forceUpdate;
    }

    override onBeforeSendRequest() {
      super.onBeforeSendRequest();
      if (isUpToDate()) this.forceUpdate = false;
      else updatePauseEnd = performance.now() + UPDATE_PAUSE_MS;
    }

    override getRequest() {
      return { forceUpdate: this.forceUpdate };
    }

    override parseResponse(coupons: UserCoupons) {
      lastAnswer = { userId: this.userId, coupons };
      return coupons;
    }
  },
);
