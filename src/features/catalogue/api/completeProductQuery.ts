import { AppStore } from "#/core/state/AppStore";
import { BuildConfig } from "#/platform/buildConfig";
import { OrderTypeConstants } from "../model/OrderTypeConstants";
import type { ProductFilterGroup, ProductQuery } from "../model/ProductQuery";

export interface ProductRequest {
  request?: ProductQuery;
  filters?: ProductFilterGroup[];
  /** A landing's filters, ready to be sent. */
  landing?: string;
}

/** "type:value,value" for each filter, joined by ";": only the marks between them stay unencoded. */
const filterText = (filters: ProductFilterGroup[]) =>
  filters
    .filter(({ values }) => values.length)
    .map(({ type, values }) => `${encodeURIComponent(type)}:${encodeURIComponent(values.join(","))}`)
    .join(";");

/** Puts in what the online store needs and leaves out what is empty. `filters` comes out ready to be sent. */
export function completeProductQuery({ request = {}, filters = [], landing = "" }: ProductRequest): ProductQuery {
  const { q, categories, groups, productIds, productCodes, promotionId, promotionCodeClient } = request;
  const isNarrowed =
    categories !== undefined || groups || productIds || promotionId || promotionCodeClient || landing || filters.length;
  const chosenFilters = [filterText(filters), landing].filter(Boolean).join(",");
  return {
    ...request,
    q: q || undefined,
    categories: q ? undefined : (isNarrowed ? categories : BuildConfig.DEFAULT_CATEGORY) || undefined,
    groups: groups || undefined,
    filters: chosenFilters || encodeURIComponent(request.filters ?? "") || undefined,
    productIds: productIds || undefined,
    productCodes: productCodes || undefined,
    purchasedProducts: request.purchasedProducts || undefined,
    showRecommendations: request.showRecommendations
      ? Boolean(AppStore.getState().UserReducer.userLogin.token)
      : undefined,
    orderById: request.orderById ?? OrderTypeConstants.DEFAULT_ORDER_ID,
    limit: request.limit ?? OrderTypeConstants.TOL_GET_PRODUCT_DEFAULT_LIMIT,
  };
}
