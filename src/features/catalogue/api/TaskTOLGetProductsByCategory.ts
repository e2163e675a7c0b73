import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";
import type { ProductListAnswer } from "../model/ProductListAnswer";

/** Loads the first products of a category. */
export class TaskTOLGetProductsByCategory extends TOLBaseRequest<ProductListAnswer> {
  constructor(category: Id) {
    super(METHOD.METHOD_GET, fillAddress(ApiUrls.URL_TOL_GET_PRODUCT_BY_CATEGORY(), category));
  }
}
