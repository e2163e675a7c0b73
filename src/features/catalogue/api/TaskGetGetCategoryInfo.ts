import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";
import type { ShoppingCategory } from "../model/ShoppingCategory";

/** One category, at any level of the menu. */
export const TaskGetGetCategoryInfo = TolServiceBase(
  class extends TOLBaseRequest<ShoppingCategory | undefined> {
    constructor({ id }: { id: Id }) {
      super(METHOD.METHOD_GET, fillAddress(ApiUrls.URL_TOL_GET_CATEGORY_BY_ID(), id));
      this.addHeader("X-TOL-ZONE", "0");
    }
  },
);
