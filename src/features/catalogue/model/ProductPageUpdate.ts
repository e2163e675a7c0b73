import type { TolProduct } from "./TolProduct";

/** A list of products grown by its next page. */
export interface ProductPageUpdate {
  /** The whole list, with what was there before. */
  results: TolProduct[];
  hasMore: boolean;
}
