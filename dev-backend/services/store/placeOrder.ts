import type { BackendContext } from "../../context.ts";
import type { StoredCard } from "../../world/carts.ts";
import { slotIdAt } from "../../world/delivery.ts";
import type { Member } from "../../world/members.ts";
import { type Order, PAYMENT_LEFT } from "../../world/orders.ts";
import { storeCouponsOf } from "../../world/storeCoupons.ts";
import { purchaseOf } from "./cart.ts";

export type Delivery = Pick<Order, "zone" | "address" | "deliveryAt" | "startHour" | "endHour" | "parentId">;

/** Makes an order from the member's cart. It waits for its payment, and already takes a place in its delivery slot. */
export function placeOrder(
  ctx: BackendContext,
  member: Member,
  delivery: Delivery,
  payment: Omit<NonNullable<Order["payment"]>, "key">,
) {
  const { orders, carts, delivery: schedule } = ctx.world;
  const notes = carts[member.id].lines.filter(({ remarks }) => remarks);
  const order: Order = {
    id: orders.nextId++,
    memberId: member.id,
    placedAt: new Date().toISOString(),
    state: "OUTSTANDING",
    ...delivery,
    isMoved: false,
    purchase: purchaseOf(ctx, member, { hasDelivery: !delivery.parentId }),
    remarks: Object.fromEntries(notes.map(({ productId, remarks }) => [productId, remarks])),
    payment: { ...payment, key: crypto.randomUUID() },
  };
  orders.list.unshift(order);
  if (!order.parentId) schedule.ordersInSlot[slotIdAt(order)] = (schedule.ordersInSlot[slotIdAt(order)] ?? 0) + 1;
  return order;
}

/** Frees the order's place in its delivery slot. */
export function leaveSlot({ world }: BackendContext, order: Order) {
  const { ordersInSlot } = world.delivery;
  if (!order.parentId && ordersInSlot[slotIdAt(order)]) ordersInSlot[slotIdAt(order)] -= 1;
}

/** The payment has failed. The order stays in the list as a failed one. */
export function declineOrder(ctx: BackendContext, order: Order, reason: Order["reason"]) {
  order.payment = undefined;
  order.state = "PAYMENT_DECLINED";
  order.reason = reason;
  leaveSlot(ctx, order);
}

/**
 * Ends payments that the member has abandoned on the bank's page, so that they take no place in a slot from the next
 * attempt.
 */
export function endLeftPayments(ctx: BackendContext, member: Member) {
  const left = ctx.world.orders.list.filter(({ memberId, payment }) => memberId === member.id && payment);
  for (const order of left) declineOrder(ctx, order, PAYMENT_LEFT);
}

/**
 * The order is paid: its coupons, vouchers and booking are used up, and a new card is stored if the member wants that.
 */
export function acceptOrder({ world, members }: BackendContext, order: Order, newCard?: Omit<StoredCard, "id">) {
  const member = members.byId(order.memberId) as Member;
  const { chosen, lines } = order.purchase;
  const used = [...chosen.map(({ discount }) => discount), ...lines.flatMap(({ coupons }) => coupons)].map(
    ({ id }) => id,
  );
  for (const coupon of storeCouponsOf(world, member)) if (used.includes(coupon.id)) coupon.spend();

  const parent = world.orders.list.find(({ id }) => id === order.parentId);
  if (parent) parent.additionalId = order.id;
  else delete world.delivery.bookings[member.id];

  const { cards } = world.carts[member.id];
  if (newCard && order.payment?.savesCard && !cards.some(({ number }) => number === newCard.number))
    cards.push({ id: Math.max(7300, ...cards.map(({ id }) => id)) + 1, ...newCard });
  order.payment = undefined;
  order.state = "ACCEPTED";
}
