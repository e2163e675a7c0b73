import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { TolCheckoutAnswer, TolCheckoutRequest } from "../model/TolCheckout";

/** Places an order with what the cart holds. */
export const TaskTolPostCheckout = TolServiceBase(
  class extends TOLBaseRequest<TolCheckoutAnswer> {
    constructor(private readonly checkout: TolCheckoutRequest) {
      super(METHOD.METHOD_POST, ApiUrls.URL_TOL_POST_CHECKOUT());
    }

    override getRequest() {
      return { ...this.checkout, loadCoupons: true };
    }
  },
);
