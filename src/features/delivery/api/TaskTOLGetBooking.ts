import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { BookingAnswer } from "../model/BookingAnswer";

/** Loads the member's booking, if there is one. */
export const TaskTOLGetBooking = TolServiceBase(
  class extends TOLBaseRequest<BookingAnswer | null | undefined> {
    constructor() {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_BOOKING(AppStore.getState().TolUserTokenReducer.tolUserId));
    }
  },
);
