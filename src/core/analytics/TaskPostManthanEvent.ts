import { CancellableGenericRequest } from "../requests/CancellableGenericRequest";
import { METHOD } from "../requests/METHOD";
import { ApiUrls } from "../urls/ApiUrls";

/** Tells the personalisation service what the member did. */
export class TaskPostManthanEvent extends CancellableGenericRequest {
  constructor(private readonly body: object) {
    super(METHOD.METHOD_POST, ApiUrls.URL_TARGET_ONE_MANTHAN, "");
    this.addHeader("Content-Type", "application/json");
  }

  override getRequest() {
    return this.body;
  }
}
