import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { RuviziV1UserAnswer } from "../model/RuviziV1User";

/** Loads the member from the old member service, into the state too. */
export class TaskGetUserData extends OBBaseRequest<RuviziV1UserAnswer> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_GET_USER);
    this.setTimeout(20_000);
  }

  override isCacheableOnlyIfNeeded() {
    return true;
  }

  override getServiceCacheAvailabilityTime() {
    return 2000;
  }

  override parseResponse(data: RuviziV1UserAnswer) {
    AppStore.dispatch(UserSliceActions.onSetUserDataInV1({ data }));
    return data;
  }

  /** No kept answer hides that the service waits for a code: each call until then sends the member another e-mail. */
  protected override async error(failure: unknown, status?: number) {
    if (Object(failure).type === EServiceErrorCodes.LOGIN_NEED_DOBLE_FACTOR_CODE) this.fail(failure);
    else await super.error(failure, status);
  }
}
