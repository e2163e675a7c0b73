/** Whose coupons are loaded. */
export enum ECouponSource {
  /** The club's alone. */
  RUVIZI,
  /** The club's joined with the online store's. */
  TOL,
}
