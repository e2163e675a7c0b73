import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** Gives the member the coupon of a scanned code, at the old member service. */
export class TaskAddQR extends OBBaseRequest<{ success: boolean; data?: { data?: { message?: string } } }> {
  /** The code is part of a link and goes out as it stood there. */
  constructor(vale: string) {
    const { token = "" } = AppStore.getState().UserReducer.userLogin;
    const url = ApiUrls.URL_ADD_QR.replace("%s", () => token).replace("%s", () => vale);
    super(METHOD.METHOD_GET, url);
  }

  /** The address holds it already. */
  override requireToken() {
    return false;
  }

  override isCacheable() {
    return false;
  }

  /** The caller reads why the coupon was refused. */
  override isSuccessFail() {
    return false;
  }
}
