import { isEqual } from "es-toolkit/predicate/isEqual";
import { dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import { TaskTolGetMyShoppingOrderCancel } from "#/features/orders/api/orderCalls";
import { loadComingOrders } from "./unfinishedOrder";

/** The app waits so long for an answer, and nobody fills a cart and orders it in less. */
const SECONDS_APART = 30;

/**
 * When a connection breaks before the answer, phones and browsers send the call again by themselves, and the store can
 * place the order twice. Cancels the first one: the member is told of the second. Only an order for the same amount,
 * address and hours, placed just before, is one that nobody asked for.
 */
export async function cancelRepeatedOrder(orderId: Id) {
  const orders = await loadComingOrders();
  const place = orders.findIndex(({ order }) => String(order.orderId) === String(orderId));
  if (place < 0) return;
  const own = orders[place];
  const first = orders
    .slice(place + 1)
    .find(
      ({ order, delivery }) =>
        order.amount === own.order.amount &&
        order.parentOrderId === own.order.parentOrderId &&
        isEqual(delivery, own.delivery) &&
        dayjs(own.order.date).diff(order.date, "second") < SECONDS_APART,
    );
  if (first) await new TaskTolGetMyShoppingOrderCancel().makeCallWithTokenControl(first.order.orderId);
}
