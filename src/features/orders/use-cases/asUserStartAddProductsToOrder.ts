import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { watchScreen } from "#/core/navigation/watchScreen";
import { TaskTolGetMyShoppingOrderDetail } from "../api/orderCalls";
import type { MyShoppingOrder } from "../model/MyShoppingOrder";
import type { MyShoppingOrderDetail } from "../model/MyShoppingOrderDetail";
import { showOrderActionError, TOLMyShoppingsService } from "../services/TOLMyShoppingsService";

/**
 * Offers to add products to a placed order, or says why that is no longer possible. Loads the order's details unless
 * they are given. If the member has opened something else meanwhile, nothing happens.
 */
export async function asUserStartAddProductsToOrder(order: MyShoppingOrder, held?: MyShoppingOrderDetail) {
  const { orderId } = order.order;
  const isStillInFront = watchScreen();
  try {
    await TOLMyShoppingsService.getInstance().checkIfCanAddItemsInOrder(orderId);
    const orderDetails = held ?? (await new TaskTolGetMyShoppingOrderDetail().makeCallWithTokenControl(orderId));
    if (!isStillInFront()) return;
    // The delivery may have moved since the order was listed.
    const listed = { ...order, delivery: orderDetails.delivery };
    navigate(EModalConstants.ADD_PRODUCTS_TO_MY_SHOPPING_INITIAL_ADVICE_MODAL, { orderDetails, order: listed });
  } catch (failure) {
    if (isStillInFront()) showOrderActionError(failure);
  }
}
