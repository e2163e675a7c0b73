import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { EQrCaptureResult } from "../model/EQrCaptureResult";

/** Gives the member the coupon of a scanned code, at the new member service. */
export class TaskGetAppCapturaQr extends OBBaseRequest<{ code: EQrCaptureResult }> {
  constructor(private readonly vale: string) {
    super(METHOD.METHOD_GET, ApiUrls.URL_APP_CAPTURA_QR());
  }

  override getRequest() {
    return { vale: this.vale };
  }

  override isCacheable() {
    return false;
  }
}
