import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ProductListAnswer } from "../model/ProductListAnswer";

/** Loads products that the member may have forgotten. */
export const TaskGetCatalogState = TolServiceBase(
  class extends TOLBaseRequest<Partial<ProductListAnswer>> {
    constructor() {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_CATALOG_STATE_BY_CODE());
    }
  },
);
