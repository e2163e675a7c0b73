import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ShoppingCategory } from "../model/ShoppingCategory";

/** The online store's category menu. */
export const TaskGetShoppingCategoryMenu = TolServiceBase(
  class extends TOLBaseRequest<ShoppingCategory[]> {
    constructor() {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_SHOPPING_CATEGORY_MENU());
      this.addHeader("X-TOL-ZONE", "0");
    }
  },
);
