/** What a savings coupon of the new member service applies to. */
export enum EMarketingCodeType {
  ARTICULO,
  AGRUPACION,
  TOTAL_COMPRA,
  LOTE,
}
