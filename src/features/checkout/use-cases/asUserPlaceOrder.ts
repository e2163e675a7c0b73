import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { currentSession, hasMemberLeft, unlessMemberLeaves } from "#/core/state/session";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { BookingTimer } from "#/features/delivery/services/BookingTimer";
import { asUserCancelMyBooking } from "#/features/delivery/use-cases/deliverySlots";
import { ChequesService } from "#/features/vouchers/services/ChequesService";
import { asUserUpdateMyCheques, endChequesLoading } from "#/features/vouchers/use-cases/userCheques";
import { leaveBreadcrumb } from "#/platform/crashReporter";
import { CheckoutSliceActions } from "../model/CheckoutReducer";
import { type CheckoutResult, checkout, takeUpOrder } from "../services/checkout";
import { endCheckout, findUnfinishedOrder } from "../services/unfinishedOrder";
import { showCheckoutFailure, showWhereToLook } from "./showCheckoutFailure";

const isPlacingOrder = () => AppStore.getState().CheckoutReducer.isPlacingOrder;

/** The order has used up some of them. */
async function reloadVouchers() {
  await asUserUpdateMyCheques().catch(() => {});
  endChequesLoading();
  await ChequesService.getInstance().loadTolCoupons();
}

function confirmOrder({ buyData, ApMode }: CheckoutResult) {
  leaveBreadcrumb("Pago completado 1");
  asUserCancelMyBooking(false).catch(() => {});
  reloadVouchers().catch(() => {});
  leaveBreadcrumb("Pago completado 2");
  AppStore.dispatch(ShoppingCarReducerSliceActions.onResetReducer());
  navigate(EModalConstants.END_SHOPPING_MODAL, { ...buyData, appMode: ApMode });
  // Whoever closes the app a moment before this is told again: better twice than never.
  unlessMemberLeaves(endCheckout())
    .then((isPlacedTwice) => isPlacedTwice && showWhereToLook())
    .catch(() => {});
}

/** Runs one at a time; the summary can close and open meanwhile. */
async function whilePlacingOrder(run: (hasLeft: () => boolean) => Promise<void>) {
  if (isPlacingOrder()) return;
  const session = currentSession();
  const hasLeft = () => hasMemberLeft(session);
  AppStore.dispatch(CheckoutSliceActions.onPlacingOrder(true));
  try {
    await run(hasLeft);
  } finally {
    if (!hasLeft()) AppStore.dispatch(CheckoutSliceActions.onPlacingOrder(false));
  }
}

/** Places the order and tells the member how it ended. While one is being placed there is no other. */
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

/** Tells of an order that was paid while the app was closed. The cart still holds its products. */
export const asUserHearOfUnfinishedOrder = () =>
  whilePlacingOrder(async (hasLeft) => {
    const order = await findUnfinishedOrder().catch(() => undefined);
    if (!order || hasLeft()) return;
    const result = await takeUpOrder(order);
    if (!hasLeft()) confirmOrder(result);
  });
