import type { Id } from "#/core/model/Id";
import { get, needList } from "#/core/requests/call";
import { METHOD } from "#/core/requests/METHOD";
import { storeCall } from "#/core/requests/storeCall";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";
import type { TolPaymentMethod, TolUserCard } from "../model/payment";

export const TaskTolGetPaymentMethods = storeCall(() =>
  get(ApiUrls.URL_TOL_GET_PAYMENT_METHODS(), undefined, needList<TolPaymentMethod>),
);

/** Loads the cards that the member keeps at the online store. */
export const TaskTolGetUserCards = storeCall(() =>
  get(ApiUrls.URL_TOL_GET_USER_CARDS(), undefined, needList<TolUserCard>),
);

/** Goes out with whatever token there is, without a login first. */
export class TaskTolDeleteUserCard extends TOLBaseRequest {
  constructor(cardId: Id) {
    super(METHOD.METHOD_DELETE, fillAddress(ApiUrls.URL_TOL_DELETE_USER_CARDS(), cardId));
  }
}
