import { AppStore } from "#/core/state/AppStore";
import { BookingSliceActions } from "#/core/state/BookingReducer";
import { bookingRepository } from "../data/bookingRepository";

/** Loads the member's booking. One held on the device stays when the online store knows of none. */
export async function asUserGetBookingInfo(repositories = { bookingRepository }) {
  const booking = await repositories.bookingRepository.getActualBooking();
  if (booking) AppStore.dispatch(BookingSliceActions.setActualBooking({ booking }));
  return booking;
}
