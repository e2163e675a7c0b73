import { type Dayjs, dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";

/** One day on which the online store delivers in a zone. */
export interface DeliveryScheduleDay {
  day: string;
  slots: DeliveryScheduleSlot[];
}

export interface DeliveryScheduleSlot {
  id: string;
  /** "HH:MM - HH:MM" */
  hour: string;
  /** "AVAILABLE" and "BOOKING" can be chosen; whatever else is not "FULL" is closed. */
  status: "AVAILABLE" | "BOOKING" | "FULL" | (string & {});
}

/** The slot chosen for the next order. Hours are written "HH:MM". */
export interface DeliveryTimeSlot {
  idSlot: string;
  day: Dayjs;
  startHour: string;
  endHour: string;
}

/** Which deliveries are asked for. */
export interface DeliverySchedulesParams {
  dateFrom?: Dayjs;
  dateTo?: Dayjs;
  shippingZoneId?: Id;
  /** The delivery zone to ask for, in place of the member's. */
  zoneId?: Id;
  /** Asks for the slots that can be booked ahead. */
  bookingEnabled?: boolean;
}

/** Days to load from the online store, which wants to know both ends. */
export type DeliverySchedulesWindow = DeliverySchedulesParams & { dateFrom: Dayjs; dateTo: Dayjs };

/** The store gives its days in UTC. Which of them is today depends on the phone's own calendar. */
export const isToday = (day: string) => dayjs.utc(day).isSame(dayjs().utc(true), "day");
