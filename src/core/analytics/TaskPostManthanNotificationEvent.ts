import { CancellableGenericRequest } from "../requests/CancellableGenericRequest";
import { METHOD } from "../requests/METHOD";
import { ApiUrls } from "../urls/ApiUrls";

/** Tells the personalisation service that the member opened one of its notifications. */
export class TaskPostManthanNotificationEvent extends CancellableGenericRequest {
  constructor(private readonly body: object) {
    super(METHOD.METHOD_POST, ApiUrls.URL_TARGET_ONE_MANTHAN_NOTIFICATION, "");
    this.addHeader("Content-Type", "application/json");
  }

  override getRequest() {
    return this.body;
  }
}
