/** Kinds of offers that the old member service gives. */
export enum TipoOferta {
  /** Savings coupons. */
  OTRAS = "OO",
  DIA = "OD",
  FAVORITOS = "CCNEW",
}
