import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";
import type { TolDeliveryAddress } from "../model/TolDeliveryAddress";

/** Loads the member's delivery addresses, the selected one before the others. */
export const TaskTolGetDeliveryAddress = TolServiceBase(
  class extends TOLBaseRequest<TolDeliveryAddress[]> {
    constructor() {
      const { userId } = AppStore.getState().TolUserDataReducer;
      super(METHOD.METHOD_GET, fillAddress(ApiUrls.URL_TOL_GET_DELIVERY_ADDRES(), userId));
    }
  },
);
