import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { DeliveryScheduleDay } from "../model/DeliveryScheduleDay";

type Params = {
  /** The zone whose schedule is asked for; the store finds its own when there is none. */
  shippingZoneId?: Id;
  /** Takes the place of the member's delivery zone. */
  zoneId?: Id;
  request: { dateFrom: string; dateTo: string; showBankHoliday: boolean; bookingEnabled?: boolean };
};

/** Loads the days and hours at which the online store delivers. */
export const TaskTOLGetTimezone = TolServiceBase(
  class extends TOLBaseRequest<DeliveryScheduleDay[]> {
    constructor(private readonly params: Params) {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_SHIPPING_METHOD_TIMEZONE(params.shippingZoneId ?? "D"));
    }

    override getRequest() {
      return this.params.request;
    }

    override onBeforeSendRequest() {
      super.onBeforeSendRequest();
      const { zoneId } = this.params;
      if (zoneId !== undefined) this.addHeader("X-TOL-ZONE", String(zoneId));
    }
  },
);
