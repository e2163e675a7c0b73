import type { TolNotPurchasableItem, TolShoppingCartLine } from "./TolShoppingCart";

/** What tells a line of the cart from a product that can no longer be bought. */
export enum EValidKeysInShoppingCardSectionListType {
  PRODUCT_ELEMENT_KEY = "product",
}

export type CartRow = TolShoppingCartLine | TolNotPurchasableItem;

export const isCartLine = (row: CartRow): row is TolShoppingCartLine =>
  EValidKeysInShoppingCardSectionListType.PRODUCT_ELEMENT_KEY in row;
