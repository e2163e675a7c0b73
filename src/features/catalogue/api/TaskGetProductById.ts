import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { TolProduct } from "../model/TolProduct";

/** Loads a product by its id. `TaskTOLGetProductById` finds products by their codes. */
export const TaskGetProductById = TolServiceBase(
  class extends TOLBaseRequest<TolProduct> {
    constructor({ id }: { id: Id }) {
      super(METHOD.METHOD_GET, `${ApiUrls.URL_TOL_GET_PRODUCTS()}/${encodeURIComponent(id)}`);
    }
  },
);
