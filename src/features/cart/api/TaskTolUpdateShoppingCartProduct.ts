import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { cartQuery } from "./cartQuery";

type Params = { idProduct: number; request: { quantity: number; remarks: string } };

/** Sets the quantity and the preparation note of a line. */
export const TaskTolUpdateShoppingCartProduct = TolServiceBase(
  class extends TOLBaseRequest {
    private readonly request: Params["request"];

    constructor({ idProduct, request }: Params) {
      super(METHOD.METHOD_PUT, `${ApiUrls.URL_TOL_SHOPPING_CART_REMOVE_PRODUCT()}/${idProduct}?${cartQuery()}`);
      this.request = request;
    }

    override getRequest() {
      return this.request;
    }
  },
);
