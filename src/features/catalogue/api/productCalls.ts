import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { get, needList } from "#/core/requests/call";
import { METHOD } from "#/core/requests/METHOD";
import { storeCall } from "#/core/requests/storeCall";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fieldsText, fillAddress } from "#/core/urls/addresses";
import { OrderTypeConstants } from "../model/OrderTypeConstants";
import type { ProductListAnswer } from "../model/ProductListAnswer";
import type { ProductQuery } from "../model/ProductQuery";
import type { AvailableFilterGroup } from "../model/productFilterSections";
import type { SearchRecommendation } from "../model/SearchRecommendation";
import type { SimilarProductsQuery } from "../model/SimilarProductsQuery";
import type { TolProduct } from "../model/TolProduct";
import { completeProductQuery, type ProductRequest } from "./completeProductQuery";
import { inAnyZone } from "./inAnyZone";
import { setEmpatyCall } from "./setEmpatyCall";

/** Whether an entry is complete enough to be shown as a product. */
function isProduct(entry?: TolProduct) {
  const prices = entry?.priceData?.prices ?? [];
  return Boolean(entry?.id && entry.productData && Array.isArray(prices) && prices.every(Boolean));
}

/** Leaves out entries that are no products. Throws if there is no list, or no product at all among its entries. */
function readProducts(answer: ProductListAnswer): ProductListAnswer {
  const products = needList(answer.products).filter(isProduct);
  if (!products.length && answer.products.length) throw new Error("The answer holds no product");
  return {
    ...answer,
    products,
    totalCount: answer.totalCount ?? products.length,
    // After an empty page the list would ask for the same page for ever.
    hasMore: answer.hasMore && products.length > 0,
  };
}

/** Searches wrap their answer. */
type WrappedAnswer = ProductListAnswer | { products?: undefined; catalog: ProductListAnswer };

/** Reports a page of products. Those that a search has found remember the search. */
function readPage({ q, categories, promotionId, offset = 0, limit }: ProductQuery, body: WrappedAnswer) {
  const answer = readProducts(body.products ? body : body.catalog);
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

/** Loads a page of any product list, and reports it. */
export const TaskTolGetProduct = storeCall((request: ProductRequest) => {
  const query = completeProductQuery(request);
  const url = query.q ? ApiUrls.URL_TOL_GET_PRODUCTS_SEARCH() : ApiUrls.URL_TOL_GET_PRODUCTS();
  // The filters are encoded already, piece by piece.
  const text = fieldsText(query, (name, value) =>
    name === "filters" ? String(value) : encodeURIComponent(String(value)),
  );
  return inAnyZone(get(`${url}?${text}`, undefined, (body: WrappedAnswer) => readPage(query, body)));
});

/** Loads a product by its id. `TaskTOLGetProductById` finds products by their codes. */
export const TaskGetProductById = storeCall(({ id }: { id: Id }) =>
  get(`${ApiUrls.URL_TOL_GET_PRODUCTS()}/${encodeURIComponent(id)}`, undefined, (product: TolProduct) => {
    if (!product.productData) throw EServiceErrorCodes.NO_DATA;
    return product;
  }),
);

/** Finds products by their codes. `TaskGetProductById` loads one by its id. */
export const TaskTOLGetProductById = storeCall(({ codes }: { codes: string[] }) => {
  const wanted = codes.map(encodeURIComponent).join(",");
  return get(
    ApiUrls.URL_TOL_GET_PRODUCT_BY_ID().replace("%s", () => wanted),
    undefined,
    readProducts,
  );
});

/** Finds products by their barcode's number. */
export const TaskTolGetProductByEAN = storeCall((query: { ean: number }) =>
  get<ProductListAnswer>(ApiUrls.URL_TOL_GET_PRODUCTS(), query),
);

/** Loads the first products of a category, without waiting for the store's login. */
export class TaskTOLGetProductsByCategory extends TOLBaseRequest<ProductListAnswer> {
  constructor(category: Id) {
    super(METHOD.METHOD_GET, fillAddress(ApiUrls.URL_TOL_GET_PRODUCT_BY_CATEGORY(), category));
  }
}

type BundleAnswer = { groups?: { products?: { product: TolProduct }[] }[] };

/** Loads the products of a savings bundle. */
export const TaskTolGetPromotionIdInfo = storeCall(({ promotionId }: { promotionId: Id }) =>
  inAnyZone(
    get(ApiUrls.URL_TOL_GET_PROMOTION(promotionId), undefined, ({ groups = [] }: BundleAnswer) =>
      groups.flatMap(({ products = [] }) => products.map(({ product }) => product)).filter(isProduct),
    ),
  ),
);

/** Loads products that the member may have forgotten. */
export const TaskGetCatalogState = storeCall(() =>
  get(ApiUrls.URL_TOL_GET_CATALOG_STATE_BY_CODE(), undefined, ({ products = [] }: Partial<ProductListAnswer>) =>
    products.filter(isProduct),
  ),
);

/** Loads products that go with another one. */
export const TaskTolPostProductAffinitiesList = storeCall((query: SimilarProductsQuery) =>
  get(ApiUrls.URL_TOL_GET_PRODUCT_AFFINITIES(), query, readProducts),
);

/** Loads products that can take the place of one that is sold out. */
export const TaskTolGetProductAlternatives = storeCall((query: SimilarProductsQuery) =>
  get(ApiUrls.URL_TOL_GET_PRODUCT_ALTERNATIVES(), query, readProducts),
);

/** Loads searches that begin like a text. */
export const TaskGetSearchRecommendations = storeCall(({ text }: { text: string }) =>
  get(ApiUrls.URL_TOL_GET_SEARCH_RECOMMENDATIONS(text), undefined, (found: SearchRecommendation[]) =>
    // Fails for an answer that is no list.
    found.filter(({ tag }) => tag),
  ),
);

/** What the filter screen asks for, by the names of the online store. */
type ProductFilterQuery = {
  q?: string;
  categories?: string;
  groups?: string;
  /** A landing's filters, ready to be sent. */
  filters?: string;
  promotionCodeClient?: string;
  purchasedProducts?: boolean;
};

const WITHOUT_NAME = ["", ".", " .", "-"];

/** Loads the values that a list's products can be filtered by. */
export const TaskGetProductFilter = storeCall((query: ProductFilterQuery) => {
  const chosen = Object.fromEntries(Object.entries(query).filter(([, value]) => value));
  const text = fieldsText(chosen);
  return inAnyZone(
    get(ApiUrls.URL_TOL_PRODUCT_FILTER(true, text && `&${text}`), undefined, (groups: AvailableFilterGroup[]) =>
      groups.map((group) => ({
        ...group,
        filters: group.filters.map(({ values = [], ...filter }) => ({
          ...filter,
          values: values.filter(
            ({ name }) => typeof name === "string" && !(filter.type === "list" && WITHOUT_NAME.includes(name)),
          ),
        })),
      })),
    ),
  );
});
