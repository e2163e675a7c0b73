export enum ECouponOrigin {
  COMPENSATORY = "compensatory",
  CAMPAIGN = "campaign",
  RIVIRO_DEDUV = "RIVIRO_DEDUV",
  CHEQUE_REGALO = "CHEQUE_REGALO",
}
