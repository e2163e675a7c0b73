import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { type Duration, timeLeft } from "#/core/model/timeLeft";
import type { BookingEntity } from "./Booking";

/** The delivery slot that the member holds, and how much longer. */
interface BookingState {
  actualBooking: BookingEntity | null;
  timeToEndBooking: Duration | null;
}

export const BookingReducerInitialState: BookingState = { actualBooking: null, timeToEndBooking: null };

export const BookingSlice = createSlice({
  name: "BookingReducer",
  initialState: BookingReducerInitialState,
  reducers: {
    setActualBooking: {
      prepare: ({ booking }: { booking: BookingEntity }) => ({
        payload: { booking, time: timeLeft(booking.endBookingDate) },
      }),
      reducer: (_state, { payload }: PayloadAction<{ booking: BookingEntity; time: Duration }>) => ({
        actualBooking: payload.booking,
        timeToEndBooking: payload.time,
      }),
    },
    setActualTimeToEndBooking(state, { payload }: PayloadAction<{ time: Duration }>) {
      state.timeToEndBooking = payload.time;
    },
    onResetReducer: () => BookingReducerInitialState,
  },
});

export const BookingSliceActions = BookingSlice.actions;
export const BookingReducer = BookingSlice.reducer;
