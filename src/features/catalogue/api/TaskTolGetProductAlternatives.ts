import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ProductListAnswer } from "../model/ProductListAnswer";
import type { SimilarProductsQuery } from "../model/SimilarProductsQuery";

/** Loads products that can take the place of one that is sold out. */
export const TaskTolGetProductAlternatives = TolServiceBase(
  class extends TOLBaseRequest<ProductListAnswer> {
    constructor(private readonly query: SimilarProductsQuery) {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_PRODUCT_ALTERNATIVES());
    }

    override getRequest() {
      return this.query;
    }
  },
);
