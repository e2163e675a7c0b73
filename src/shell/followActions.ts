import { startAppListening } from "#/core/state/stateListeners";
import { BookingSliceActions } from "#/features/delivery/model/BookingReducer";
import { BookingTimer } from "#/features/delivery/services/BookingTimer";

/** What follows an action where it concerns several features, or a timer has to run. */
export function followActions() {
  startAppListening({
    actionCreator: BookingSliceActions.setActualBooking,
    effect: ({ payload }) => BookingTimer.start(payload.booking),
  });
  startAppListening({ actionCreator: BookingSliceActions.onResetReducer, effect: BookingTimer.stop });
}
