import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { AppStore } from "#/core/state/AppStore";
import type { TolUserData } from "#/core/state/TolUserDataReducer";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** Replaces the member's user in the online store. */
export const TaskTolPutUser = TolServiceBase(
  class extends TOLBaseRequest<void> {
    constructor(private readonly user: TolUserData) {
      const { tolUserId } = AppStore.getState().TolUserTokenReducer;
      super(METHOD.METHOD_PUT, `${ApiUrls.URL_TOL_USER()}/${encodeURIComponent(tolUserId)}`);
    }

    override getRequest() {
      return { ...this.user, origin: "app" };
    }
  },
);
