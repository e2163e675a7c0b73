import { AppStore } from "#/core/state/AppStore";
import { BookingSliceActions } from "#/core/state/BookingReducer";
import { bookingRepository } from "../data/bookingRepository";

/** Books a delivery slot in place of the one held, or renews that one. */
export async function asUserBookingSomeScheduleHour(slotId: string, repositories = { bookingRepository }) {
  const booking = await repositories.bookingRepository.makeBooking(slotId);
  AppStore.dispatch(BookingSliceActions.setActualBooking({ booking }));
}
