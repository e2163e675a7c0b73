import type { ProductListFilters } from "./ProductListFilters";
import type { VisualizationListType } from "./VisualizationListType";

/** What the result list is opened with. */
export interface ProductListParams {
  title?: string;
  initialFilters?: ProductListFilters;
  /** Names this list when a product goes from it into the cart. */
  listType?: VisualizationListType;
  /** The promotion of the banner that led here. */
  promotionInfoAnalytics?: { id?: string; promotion?: string };
}
