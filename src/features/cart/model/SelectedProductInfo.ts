import type { TolProductPriceData } from "#/features/catalogue/model/TolProduct";

/** What the user sees of a product in the cart. Runs ahead of the online store while changes wait to be sent. */
export interface SelectedProductInfo {
  quantity: number;
  /** The preparation note. */
  remarks: string;
  priceData: TolProductPriceData;
}
