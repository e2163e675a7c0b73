import type { Id } from "#/core/model/Id";

/** A booking as the online store answers it; its dates are texts. */
export interface BookingAnswer {
  idSlot: Id;
  /** When the booking ends. */
  bookingDate: string;
  bookingTimes: number;
  slot: { day: string; startHour: string; endHour: string };
}
