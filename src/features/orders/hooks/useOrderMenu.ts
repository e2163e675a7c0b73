import { useReducer } from "react";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { endBackPause, goBack, navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { whileLoading } from "#/core/state/whileLoading";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { TaskTolGetMyShoppingOrderDetail } from "../api/orderCalls";
import { MyOnlineShoppingsSliceActions } from "../model/MyOnlineShoppingsReducer";
import type { MyShoppingOrder } from "../model/MyShoppingOrder";
import type { MyShoppingOrderDetail } from "../model/MyShoppingOrderDetail";
import { addDeliveryToCalendar } from "../services/CalendarService";
import { showOrderActionError, TOLMyShoppingsService } from "../services/TOLMyShoppingsService";
import { useOrderActions } from "./orderRules";

type OnMoved = (detail: MyShoppingOrderDetail) => void;

/**
 * Says that the store has moved the delivery, and shows the new slot, in the list of orders too. A screen that cannot
 * show it closes.
 */
async function confirmMove({ order }: MyShoppingOrder, onMoved?: OnMoved) {
  try {
    const task = new TaskTolGetMyShoppingOrderDetail();
    const detail = await whileLoading(() => task.makeCallWithTokenControl(order.orderId));
    onMoved?.(detail);
  } catch (failure) {
    if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
    // The list still has the old slot. It is emptied, and so loads again.
    AppStore.dispatch(MyOnlineShoppingsSliceActions.resetReducer());
    endBackPause();
    goBack();
  }
  navigate(EModalConstants.INFO_TEXT_MODAL, {
    title: TR(I18nConstants.TR_FECHA_DE_ENTREGA_MODIFICADA_CON_EXITO),
    body: TR(I18nConstants.TR_FECHA_DE_ENTREGA_MODIFICADA),
  });
}

const delay = (order: MyShoppingOrder, onMoved?: OnMoved) =>
  TOLMyShoppingsService.getInstance()
    .openModifyDeliveryIfCan(order, () => void confirmMove(order, onMoved))
    .catch(showOrderActionError);

const cancel = (order: MyShoppingOrder) =>
  whileLoading(() => TOLMyShoppingsService.getInstance().checkIfCanCancelOrder(order.order.orderId)).then(
    () => navigate(EModalConstants.CANCEL_DELIVERY_ADVICE_MODAL, { order }),
    showOrderActionError,
  );

/** The entries of an order's menu. They depend on the clock too, so the menu calls `onPressTrigger` as it opens. */
export function useOrderMenu(order: MyShoppingOrder, addProducts: () => void, onMoved?: OnMoved) {
  const { canDelay, canAddProducts, canCancel, canAddToCalendar } = useOrderActions(order);
  const [, onPressTrigger] = useReducer((openings: number) => openings + 1, 0);
  const { TR_RETRASAR_ENTREGA, TR_ANYADIR_PRODUCTOS, TR_CANCELAR_PEDIDO, TR_ANYADIR_A_AGENDA } = I18nConstants;
  const buttons = [
    canDelay && { text: TR(TR_RETRASAR_ENTREGA), onPress: () => void delay(order, onMoved) },
    canAddProducts && { text: TR(TR_ANYADIR_PRODUCTOS), onPress: addProducts },
    canCancel && { text: TR(TR_CANCELAR_PEDIDO), onPress: () => void cancel(order) },
    canAddToCalendar && { text: TR(TR_ANYADIR_A_AGENDA), onPress: () => addDeliveryToCalendar(order.delivery) },
  ].filter((button) => !!button);
  return { buttons, onPressTrigger };
}
