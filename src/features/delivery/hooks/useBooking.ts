import { useAppSelector } from "#/core/state/AppStore";
import { isBookingAvailableForRenovation } from "../model/Booking";

/** The delivery slot that the member holds. */
export const useBookingData = () => useAppSelector((state) => state.BookingReducer.actualBooking);

/** Whether that slot can be renewed now. It depends on the clock, and is checked with each second of the countdown. */
export const useIsReadyForRenovation = () =>
  useAppSelector((state) => isBookingAvailableForRenovation(state.BookingReducer.actualBooking));

const twoDigits = (value: number) => String(Math.trunc(value)).padStart(2, "0");

/** What screens show of the booking, updated each second. The remaining time is written "MM:SS". */
export function useBookingTimer() {
  const { actualBooking, timeToEndBooking: time } = useAppSelector((state) => state.BookingReducer);
  return {
    timeToEndBooking: actualBooking && time ? `${twoDigits(time.asMinutes())}:${twoDigits(time.seconds())}` : "",
    bookingHour: actualBooking?.slot.day,
    isReadyForRenovation: useIsReadyForRenovation(),
  };
}
