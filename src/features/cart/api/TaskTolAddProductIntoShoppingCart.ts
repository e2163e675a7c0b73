import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { NewCartLine } from "../model/NewCartLine";
import { parseShoppingCart } from "../model/parseShoppingCart";
import type { TolShoppingCart } from "../model/TolShoppingCart";
import { cartQuery } from "./cartQuery";

/** Adds products to what the cart holds already. */
export const TaskTolAddProductIntoShoppingCart = TolServiceBase(
  class extends TOLBaseRequest<TolShoppingCart> {
    constructor(private readonly lines: NewCartLine[]) {
      super(METHOD.METHOD_POST, `${ApiUrls.URL_TOL_SHOPPING_CART_ADD_PRODUCT()}?${cartQuery()}`);
    }

    override getRequest() {
      return this.lines;
    }

    override parseResponse(cart: TolShoppingCart) {
      return parseShoppingCart(cart);
    }
  },
);
