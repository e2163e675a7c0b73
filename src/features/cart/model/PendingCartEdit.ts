import type { VisualizationListType } from "#/features/catalogue/model/VisualizationListType";

/** What a product's line in the cart is to become. */
export interface PendingCartEdit {
  id: number;
  /** 0 takes the line out. */
  quantity: number;
  /** The preparation note. */
  remark: string;
  /** The search that found the product. */
  searchTerm?: string;
  /** The list that the product was taken from, and its place there. */
  listType?: VisualizationListType;
  listPosition?: number;
}
