import type { Dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import { timeLeft } from "#/core/model/timeLeft";

/** A delivery slot that the member holds ahead of the checkout. */
export interface BookingEntity {
  idSlot: Id;
  endBookingDate: Dayjs;
  /** The store's count for this booking. It can be renewed while this is 0. */
  bookingTimes: number;
  slot: { day: Dayjs; startHour: string; endHour: string };
}

/** A booking as the online store answers it; its dates are texts. */
export interface BookingAnswer {
  idSlot: Id;
  /** When the booking ends. */
  bookingDate: string;
  bookingTimes: number;
  slot: { day: string; startHour: string; endHour: string };
}

const LAST_MINUTES = 15;

/** A booking can be renewed once, shortly before it ends. */
export const isBookingAvailableForRenovation = (booking?: BookingEntity | null) =>
  Boolean(booking) && booking?.bookingTimes === 0 && timeLeft(booking.endBookingDate).asMinutes() <= LAST_MINUTES;
