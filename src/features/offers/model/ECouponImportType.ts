export enum ECouponImportType {
  PERCENT = "PERCENT",
  FIXED = "FIXED",
}
