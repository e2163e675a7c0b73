import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { BookingAnswer } from "../model/BookingAnswer";

/** Books a delivery slot in place of the one held, or renews that one. */
export const TaskTOLPutBooking = TolServiceBase(
  class extends TOLBaseRequest<BookingAnswer> {
    constructor(private readonly request: { slotId: string }) {
      super(METHOD.METHOD_PUT, ApiUrls.URL_TOL_BOOKING(AppStore.getState().TolUserTokenReducer.tolUserId));
    }

    override getRequest() {
      return this.request;
    }
  },
);
