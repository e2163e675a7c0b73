import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ProductListAnswer } from "../model/ProductListAnswer";

/** Finds products by their barcode's number. */
export const TaskTolGetProductByEAN = TolServiceBase(
  class extends TOLBaseRequest<ProductListAnswer> {
    constructor(private readonly query: { ean: number }) {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_PRODUCTS());
    }

    override getRequest() {
      return this.query;
    }
  },
);
