/** The member service's answer to the code of a scanned coupon. */
export enum EQrCaptureResult {
  VALE_YA_CAPTURADO_CON_ANTERIORIDAD,
  VALE_CAPTURADO,
  VALE_QR_NO_LOCALIZADO,
}
