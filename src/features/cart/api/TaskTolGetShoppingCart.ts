import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { parseShoppingCart } from "../model/parseShoppingCart";
import type { TolShoppingCart } from "../model/TolShoppingCart";
import { isForPlacedOrder } from "./cartQuery";

export const TaskTolGetShoppingCart = TolServiceBase(
  class extends TOLBaseRequest<TolShoppingCart> {
    constructor() {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_SHOPPING_CART());
    }

    override getRequest() {
      return { shippingMethod: "D", loadCoupons: true, modeAp: isForPlacedOrder() };
    }

    override parseResponse(cart: TolShoppingCart) {
      return parseShoppingCart(cart);
    }
  },
);
