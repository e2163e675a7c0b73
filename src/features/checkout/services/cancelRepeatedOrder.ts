import { retry } from "es-toolkit/function/retry";
import { isEqual } from "es-toolkit/predicate/isEqual";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { quantitiesOfOrder } from "#/features/cart/model/quantities";
import { TaskTolGetMyShoppingOrderCancel } from "#/features/orders/api/orderCalls";
import { asUserGetOrderById } from "#/features/orders/use-cases/asUserGetOrderById";
import { loadComingOrders, type Note } from "./unfinishedOrder";

const { MEMBER_HAS_LEFT } = EServiceErrorCodes;

/** The connection may still be as bad as it was for the order. */
const PERSISTENCE = { retries: 3, delay: 5000, shouldRetry: (failure: unknown) => failure !== MEMBER_HAS_LEFT };

/**
 * When a connection breaks before the answer, phones and browsers send the call again by themselves, and the store can
 * place the order twice. Cancels the first one: the member is told of the second. Only an order that has come since this
 * checkout began, and holds just the same, is one that nobody asked for.
 */
export async function cancelRepeatedOrder(orderId: Id, { earlierOrders, ordered }: Note) {
  if (!earlierOrders) return;
  const known = earlierOrders.map(String);
  await retry(async () => {
    const ids = (await loadComingOrders()).map(({ order }) => String(order.orderId));
    const place = ids.indexOf(String(orderId));
    if (place < 0) return;
    // Of two devices that pay for the same cart only the later one cancels: otherwise no order would be left.
    for (const id of ids.slice(place + 1).filter((older) => !known.includes(older))) {
      if (isEqual(quantitiesOfOrder(await asUserGetOrderById(id)), ordered))
        await new TaskTolGetMyShoppingOrderCancel().makeCallWithTokenControl(id);
    }
  }, PERSISTENCE);
}
