/** What a savings coupon of the old member service applies to. */
export enum ICuponAhorroOfferTipoVale {
  AGRUPACION = "agrupacion",
  TOTAL_COMPRA = "total_compra",
  ARTICULO = "articulo",
  LOTE = "lote",
}
