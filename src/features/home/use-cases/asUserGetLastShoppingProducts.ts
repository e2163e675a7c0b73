import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { userOrdersRepository } from "#/features/orders/data/userOrdersRepository";
import type { OrderDetailEntity } from "#/features/orders/model/OrderEntity";

const linesOf = ({ detail }: OrderDetailEntity) => detail.productCategories.flatMap(({ products }) => products);

/** What the member bought last, with the order to which that was added. Fails with "NO_DATA" before the first order. */
export async function asUserGetLastShoppingProducts({ userOrdersRepository: orders } = { userOrdersRepository }) {
  AnalyticsEvents.CARRITO.TU_ULTIMA_COMPRA.eventTrack();
  const [last] = (await orders.getOrders()).data;
  if (!last) throw EServiceErrorCodes.NO_DATA;
  const { id, parentId } = last.order;
  const [own, earlier] = await Promise.all([orders.getOrderById(id), parentId && orders.getOrderById(parentId)]);
  return [...linesOf(own), ...(earlier ? linesOf(earlier) : [])];
}
