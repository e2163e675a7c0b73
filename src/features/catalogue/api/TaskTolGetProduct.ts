import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { OrderTypeConstants } from "../model/OrderTypeConstants";
import type { ProductListAnswer } from "../model/ProductListAnswer";
import type { ProductQuery } from "../model/ProductQuery";
import { completeProductQuery, type ProductRequest } from "./completeProductQuery";
import { setEmpatyCall } from "./setEmpatyCall";

/** Searches wrap their answer. */
type Answer = ProductListAnswer | { products?: undefined; catalog: ProductListAnswer };

/** Loads a page of any product list, and reports it. */
export const TaskTolGetProduct = TolServiceBase(
  class extends TOLBaseRequest<ProductListAnswer> {
    private readonly query: ProductQuery;

    constructor(request: ProductRequest) {
      const query = completeProductQuery(request);
      super(METHOD.METHOD_GET, query.q ? ApiUrls.URL_TOL_GET_PRODUCTS_SEARCH() : ApiUrls.URL_TOL_GET_PRODUCTS());
      this.query = query;
      this.addHeader("X-TOL-ZONE", "0");
    }

    override getRequest() {
      return this.query;
    }

    override encodeQueryValue(name: string, value: unknown) {
      return name === "filters" ? String(value) : super.encodeQueryValue(name, value);
    }

    override parseResponse(body: Answer): ProductListAnswer {
      const answer = body.products ? body : body.catalog;
      const { q, categories, promotionId, offset = 0, limit } = this.query;
      AnalyticsUtils.logViewItemList(answer.products, categories ?? q, promotionId);
      if (!q) return answer;

      setEmpatyCall(q, offset, answer.products.length);
      const page = Math.ceil(offset / (limit || OrderTypeConstants.TOL_GET_PRODUCT_DEFAULT_LIMIT)) + 1;
      const products = answer.products.map((product, position) => ({
        ...product,
        empathy: { position, page },
        productData: { ...product.productData, searchTerm: product.productData.searchTerm || q },
      }));
      return { ...answer, products };
    }
  },
);
