import { useAppSelector } from "#/core/state/AppStore";

/** The delivery slot that the member holds. */
export const useBookingData = () => useAppSelector((state) => state.BookingReducer.actualBooking);
