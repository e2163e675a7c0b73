import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { currentSession, hasMemberLeft, unlessMemberLeaves } from "#/core/state/session";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { BookingTimer } from "#/features/delivery/services/BookingTimer";
import { asUserCancelMyBooking } from "#/features/delivery/use-cases/deliverySlots";
import { leaveBreadcrumb } from "#/platform/crashReporter";
import { CheckoutSliceActions } from "../model/CheckoutReducer";
import { type CheckoutResult, checkout, finishWithFoundOrder } from "../services/checkout";
import { endCheckout, findUnfinishedOrder } from "../services/unfinishedOrder";
import { showCheckoutFailure, showWhereToLook } from "./showCheckoutFailure";

/*
 * The way of a payment, from the button on the summary to the confirmation:
 *
 *   asUserPlaceOrder              runs one payment at a time, even if the summary closes and opens again meanwhile
 *     checkout                    does the following (checkout.ts):
 *       findUnfinishedOrder       looks whether the last payment placed an order of which the member has not heard
 *       noteCheckout              leaves a note on the device, in case the answer gets lost (unfinishedOrder.ts)
 *       placeOrder                calls the store, and opens the bank's page if it asks for that
 *         findDespiteFailure      if the call fails: looks whether the order was placed all the same
 *       clearUp                   takes the ordered products out of the cart
 *     confirmOrder                opens the confirmation, and deletes the note
 *     or showCheckoutFailure      says why there is no order, or where to see whether there is one
 */

function confirmOrder({ buyData, ApMode }: CheckoutResult) {
  leaveBreadcrumb("Pago completado 1");
  asUserCancelMyBooking(false).catch(() => {});
  leaveBreadcrumb("Pago completado 2");
  AppStore.dispatch(ShoppingCarReducerSliceActions.onResetReducer());
  navigate(EModalConstants.END_SHOPPING_MODAL, { ...buyData, appMode: ApMode });
  // The note is deleted last: if the app is closed before that, the member is told once more rather than never.
  unlessMemberLeaves(endCheckout())
    .then((isPlacedTwice) => isPlacedTwice && showWhereToLook())
    .catch(() => {});
}

/** Does nothing while another run is under way. `hasLeft` tells whether the member has logged out since. */
async function whilePlacingOrder(run: (hasLeft: () => boolean) => Promise<void>) {
  if (AppStore.getState().CheckoutReducer.isPlacingOrder) return;
  const session = currentSession();
  const hasLeft = () => hasMemberLeft(session);
  AppStore.dispatch(CheckoutSliceActions.onPlacingOrder(true));
  try {
    await run(hasLeft);
  } finally {
    if (!hasLeft()) AppStore.dispatch(CheckoutSliceActions.onPlacingOrder(false));
  }
}

/** Places an order with what the cart holds, and shows the member how it ended. */
export const asUserPlaceOrder = (sendBillData: boolean) =>
  whilePlacingOrder(async (hasLeft) => {
    BookingTimer.pause();
    const placing = checkout(sendBillData);
    AnalyticsEvents.CHECKOUT.AUTORIZAR_PAGO.eventTrack();
    try {
      const result = await placing;
      if (!hasLeft()) confirmOrder(result);
    } catch (failure) {
      if (hasLeft()) return;
      BookingTimer.reStart();
      showCheckoutFailure(failure);
    }
  });

/** When the cart opens: confirms an order that was paid without the member hearing of it, such as in a closed app. */
export const asUserHearOfUnfinishedOrder = () =>
  whilePlacingOrder(async (hasLeft) => {
    const order = await findUnfinishedOrder().catch(() => undefined);
    if (!order || hasLeft()) return;
    const result = await finishWithFoundOrder(order);
    if (!hasLeft()) confirmOrder(result);
  });
