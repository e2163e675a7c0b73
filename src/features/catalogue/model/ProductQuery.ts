import type { Id } from "#/core/model/Id";

/** Values chosen in one filter, such as "filter.brand". */
export interface ProductFilterGroup {
  type: string;
  values: string[];
}

/** A query for products, by the names of the online store. Several values are joined by ",". */
export interface ProductQuery {
  /** Empty for all categories. If left out and nothing else chooses products, the now-cheaper category is used. */
  categories?: string;
  groups?: string;
  /** The search text. */
  q?: string;
  offset?: number;
  limit?: number;
  orderById?: number;
  filters?: string;
  productIds?: string;
  productCodes?: string;
  purchasedProducts?: boolean;
  showRecommendations?: boolean;
  promotionId?: Id;
  promotionCodeClient?: string;
  /** Asks for the filters that the result offers. */
  showFilter?: boolean;
}
