import { startAppListening } from "#/core/state/stateListeners";
import { sendAllEdits } from "#/features/cart/services/cartEdits";
import { BookingSliceActions } from "#/features/delivery/model/BookingReducer";
import { BookingTimer } from "#/features/delivery/services/BookingTimer";
import { sendQuantities } from "#/features/lists/services/listQuantities";
import { onAppStateChange } from "#/platform/appState";

/** What follows an action where it concerns several features, or a timer has to run. */
export function followActions() {
  startAppListening({
    actionCreator: BookingSliceActions.setActualBooking,
    effect: ({ payload }) => BookingTimer.start(payload.booking),
  });
  startAppListening({ actionCreator: BookingSliceActions.onResetReducer, effect: BookingTimer.stop });
  // Android stops all timers of an app that leaves the front, and may end it there: what waits for further taps goes out.
  onAppStateChange((state) => {
    if (state !== "background") return;
    sendAllEdits().catch(() => {});
    sendQuantities();
  });
}
