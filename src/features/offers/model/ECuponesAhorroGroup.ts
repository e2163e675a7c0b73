/** Groups in which the new member service gives coupons. */
export enum ECuponesAhorroGroup {
  CUPONES_AHORRO = "CA",
  OFERTAS_HOY = "OH",
  CUPONES_AHORRO_DESDE_QR = "QR",
  UPSELLING = "US",
  CROSSELLING = "CS",
}
