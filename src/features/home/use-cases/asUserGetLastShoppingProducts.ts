import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { userOrdersRepository } from "#/features/orders/data/userOrdersRepository";
import type { OrderDetailEntity } from "#/features/orders/model/OrderEntity";

const linesOf = ({ detail }: OrderDetailEntity) => detail.productCategories.flatMap(({ products }) => products);

/** The products of the last order, and of the one that it was added to. Fails with "NO_DATA" before the first order. */
export async function asUserGetLastShoppingProducts({ userOrdersRepository: orders } = { userOrdersRepository }) {
  AnalyticsEvents.CARRITO.TU_ULTIMA_COMPRA.eventTrack();
  const [last] = (await orders.getOrders()).data;
  if (!last) throw EServiceErrorCodes.NO_DATA;
  const { id, parentId } = last.order;
  const [own, earlier] = await Promise.all([orders.getOrderById(id), parentId && orders.getOrderById(parentId)]);
  return [...linesOf(own), ...(earlier ? linesOf(earlier) : [])];
}
