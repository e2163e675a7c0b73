import type { TolProduct } from "./TolProduct";

/** A page of products, as the online store answers it. */
export interface ProductListAnswer {
  products: TolProduct[];
  /** Of all pages. */
  totalCount: number;
  hasMore: boolean;
  /** What can narrow the list. */
  filters?: object[];
}
