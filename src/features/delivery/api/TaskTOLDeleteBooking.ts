import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";

export const TaskTOLDeleteBooking = TolServiceBase(
  class extends TOLBaseRequest {
    constructor({ slotId }: { slotId: Id }) {
      const { tolUserId } = AppStore.getState().TolUserTokenReducer;
      super(METHOD.METHOD_DELETE, ApiUrls.URL_TOL_BOOKING_DELETE(tolUserId, slotId));
    }
  },
);
