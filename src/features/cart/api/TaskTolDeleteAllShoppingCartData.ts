import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";

export const TaskTolDeleteAllShoppingCartData = TolServiceBase(
  class extends TOLBaseRequest {
    constructor() {
      super(METHOD.METHOD_DELETE, `${ApiUrls.URL_TOL_SHOPPING_CART()}?shippingMethod=D`);
    }
  },
);
