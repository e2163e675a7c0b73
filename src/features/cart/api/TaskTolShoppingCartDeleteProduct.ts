import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { cartQuery } from "./cartQuery";

export const TaskTolShoppingCartDeleteProduct = TolServiceBase(
  class extends TOLBaseRequest {
    constructor({ idProduct }: { idProduct: number }) {
      super(METHOD.METHOD_DELETE, `${ApiUrls.URL_TOL_SHOPPING_CART_REMOVE_PRODUCT()}/${idProduct}?${cartQuery()}`);
    }
  },
);
