import { timeLeft } from "#/core/model/timeLeft";
import type { BookingEntity } from "./BookingEntity";

const LAST_MINUTES = 15;

/** A booking can be renewed once, shortly before it ends. */
export const isBookingAvailableForRenovation = (booking?: BookingEntity | null) =>
  Boolean(booking) && booking?.bookingTimes === 0 && timeLeft(booking.endBookingDate).asMinutes() <= LAST_MINUTES;
