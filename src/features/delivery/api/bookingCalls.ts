import type { Id } from "#/core/model/Id";
import { get, put, remove } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { storeUserId } from "#/core/state/heldMember";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { BookingAnswer } from "../model/Booking";
import type { DeliveryScheduleDay } from "../model/DeliverySchedule";

type ScheduleParams = {
  /** The zone whose schedule is asked for; the store finds its own when there is none. */
  shippingZoneId?: Id;
  /** Takes the place of the member's delivery zone. */
  zoneId?: Id;
  request: { dateFrom: string; dateTo: string; showBankHoliday: boolean; bookingEnabled?: boolean };
};

type ScheduleAnswer = (Omit<DeliveryScheduleDay, "slots"> & Partial<DeliveryScheduleDay>)[];

/** Loads the days and hours at which the online store delivers. A day without deliveries may come without slots. */
export const TaskTOLGetTimezone = storeCall(({ shippingZoneId, zoneId, request }: ScheduleParams) => ({
  ...get(
    ApiUrls.URL_TOL_SHIPPING_METHOD_TIMEZONE(shippingZoneId ?? "D"),
    request,
    (days: ScheduleAnswer = []): DeliveryScheduleDay[] => days.map(({ slots = [], ...day }) => ({ ...day, slots })),
  ),
  headers: zoneId === undefined ? undefined : { "X-TOL-ZONE": String(zoneId) },
}));

/** Loads the member's booking, if there is one. */
export const TaskTOLGetBooking = storeCall(() =>
  get<BookingAnswer | null | undefined>(ApiUrls.URL_TOL_BOOKING(storeUserId())),
);

/** Books a delivery slot in place of the one held, or renews that one. */
export const TaskTOLPutBooking = storeCall((request: { slotId: string }) =>
  put<BookingAnswer>(ApiUrls.URL_TOL_BOOKING(storeUserId()), request),
);

export const TaskTOLDeleteBooking = storeCall(({ slotId }: { slotId: Id }) =>
  remove(ApiUrls.URL_TOL_BOOKING_DELETE(storeUserId(), slotId)),
);
