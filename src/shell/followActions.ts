import { startAppListening } from "#/core/state/stateListeners";
import { BookingSliceActions } from "#/features/delivery/model/BookingReducer";
import { BookingTimer } from "#/features/delivery/services/BookingTimer";

/** What happens after an action, where more than one feature is concerned or time goes on. */
export function followActions() {
  startAppListening({
    actionCreator: BookingSliceActions.setActualBooking,
    effect: ({ payload }) => BookingTimer.start(payload.booking),
  });
  startAppListening({ actionCreator: BookingSliceActions.onResetReducer, effect: BookingTimer.stop });
}
