import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ProductListAnswer } from "../model/ProductListAnswer";
import type { SimilarProductsQuery } from "../model/SimilarProductsQuery";

/** Loads products that go with another one. */
export const TaskTolPostProductAffinitiesList = TolServiceBase(
  class extends TOLBaseRequest<ProductListAnswer> {
    constructor(private readonly query: SimilarProductsQuery) {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_PRODUCT_AFFINITIES());
    }

    override getRequest() {
      return this.query;
    }
  },
);
