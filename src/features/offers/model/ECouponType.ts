/** What a coupon applies to. */
export enum ECouponType {
  /** The whole purchase. */
  VEREZOABLE = "VEREZOABLE",
  PRODUCTS = "PRODUCTS",
  /** The products of an online-store promotion. */
  PROMOTION = "PROMOTION",
}
