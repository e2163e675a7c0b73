import type { Dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";

/** Which deliveries are asked for. */
export interface DeliverySchedulesParams {
  dateFrom?: Dayjs;
  dateTo?: Dayjs;
  shippingZoneId?: Id;
  /** Has the online store answer for this delivery zone in place of the member's. */
  zoneId?: Id;
  /** Asks for the slots that can be booked ahead. */
  bookingEnabled?: boolean;
}

/** Days to load from the online store, which wants to know both ends. */
export type DeliverySchedulesWindow = DeliverySchedulesParams & { dateFrom: Dayjs; dateTo: Dayjs };
