import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";

/** Marks one of the member's notifications as read. */
export class TaskReadNotification extends OBBaseRequest {
  constructor(id: Id) {
    const memberCode = AppStore.getState().UserReducer.userData?.codigoSocio;
    super(METHOD.METHOD_GET, fillAddress(ApiUrls.URL_READ_NOTIFICATIONS, memberCode, id));
  }

  override requireToken() {
    return false;
  }

  override isCacheable() {
    return false;
  }
}
