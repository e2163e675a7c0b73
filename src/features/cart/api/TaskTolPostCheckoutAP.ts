import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { TolCheckoutAnswer, TolCheckoutAPRequest } from "../model/TolCheckout";

/** Adds what the cart holds to an order that is already placed. */
export const TaskTolPostCheckoutAP = TolServiceBase(
  class extends TOLBaseRequest<TolCheckoutAnswer> {
    constructor(private readonly checkout: TolCheckoutAPRequest) {
      super(METHOD.METHOD_POST, ApiUrls.URL_TOL_POST_CHECKOUT_AP());
    }

    override getRequest() {
      return { ...this.checkout, loadCoupons: true };
    }
  },
);
