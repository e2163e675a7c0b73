import type { Dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";

/** A delivery slot that the member holds ahead of the checkout. */
export interface BookingEntity {
  idSlot: Id;
  endBookingDate: Dayjs;
  /** The store's count for this booking. It can be renewed while this is 0. */
  bookingTimes: number;
  slot: { day: Dayjs; startHour: string; endHour: string };
}
