/** What the cards of a search add their products to. */
export enum EProductListCardStyle {
  ADD_PRODUCT_INTO_CAR,
  ADD_PRODUCT_INTO_LIST,
}
