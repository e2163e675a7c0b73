import type { Id } from "#/core/model/Id";
import type { LandingCode } from "./LandingCode";

/** A value that can be chosen in a filter. */
export interface ProductFilterValue {
  /** Tells the chosen values apart. */
  id: string;
  name: string;
  /** The filter's id, such as "filter.brand". */
  groupName: string;
  /** What the product query sends. */
  value: string;
}

/** What a list shows of the online store's products. */
export interface ProductListFilters extends Partial<LandingCode> {
  /** One category's id, or several joined by ",". Empty for all categories. */
  category?: string;
  /** A catalogue group's id. */
  group?: string;
  /** A banner's marketing code. */
  promotionCodeClient?: string;
  promotionId?: Id;
  /** The search text. */
  query?: string;
  filters?: ProductFilterValue[];
  /** The sort order's id. */
  orderId?: number;
  showRecommendations?: boolean;
  /** Only what the member has bought. */
  purchasedProducts?: boolean;
  /** How many products to pass over; a list sets it for each page. */
  offset?: number;
}
