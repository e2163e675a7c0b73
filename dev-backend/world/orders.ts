import dayjs, { type Dayjs } from "dayjs";
import { dayFromToday } from "./days.ts";
import { type Delivery, type DeliveryAddress, slotsBetween, type Zone, zoneById } from "./delivery.ts";
import type { Member } from "./members.ts";
import { type Purchase, pricePurchase } from "./pricing.ts";
import { findProducts, soldOutProducts } from "./shop.ts";
import { type ShopProduct, shopCatalogue, type Text } from "./shopData.ts";

export type OrderState = "ACCEPTED" | "OUTSTANDING" | "PAYMENT_DECLINED" | "CANCELED";

export type Order = {
  id: number;
  memberId: number;
  /** The order that this one adds products to, and the one that adds products to this. */
  parentId?: number;
  additionalId?: number;
  placedAt: string;
  state: OrderState;
  /** Why a payment failed. */
  reason?: Text;
  zone: Zone;
  address: DeliveryAddress;
  deliveryAt: string;
  startHour: string;
  endHour: string;
  /** A delivery can be moved once. */
  isMoved: boolean;
  purchase: Purchase;
  /** Notes for the counters, by product. */
  remarks: Record<number, string>;
  /** What happens when a payment that is still open ends. */
  payment?: { key: string; okUrl: string; failUrl: string; savesCard: boolean };
};

export type Orders = { list: Order[]; nextId: number };

export const PAYMENT_REFUSED: Text = {
  es: "Tu banco no ha autorizado el pago.",
  ca: "El teu banc no ha autoritzat el pagament.",
};
export const PAYMENT_LEFT: Text = { es: "El pago no se terminó.", ca: "El pagament no es va acabar." };

/** An order can be changed until this hour of the day before its delivery. Then it is being prepared. */
const LAST_HOUR_FOR_CHANGES = 18;

/** The store's code for the reason why an order can no longer be changed. Undefined if it can. */
export function refusalToChange(order: Order): "64" | "65" | "66" | undefined {
  if (order.state !== "ACCEPTED" || order.parentId || dayjs(order.deliveryAt).isBefore(dayjs())) return "66";
  const preparedFrom = dayjs(order.deliveryAt).startOf("day").subtract(1, "day").hour(LAST_HOUR_FOR_CHANGES);
  if (dayjs().isAfter(preparedFrom)) return "65";
  return undefined;
}

/** For each product, how many of a member's orders contain it. */
export function purchasesOf({ list }: Orders, memberId: number) {
  const counts = new Map<number, number>();
  for (const { purchase } of list.filter((order) => order.memberId === memberId && order.state === "ACCEPTED"))
    for (const { product } of purchase.lines) counts.set(product.id, (counts.get(product.id) ?? 0) + 1);
  return counts;
}

const shelves = shopCatalogue.categories.flatMap(({ children = [] }) => children).filter(({ id }) => id < 99000);

/** A household's purchase: products of some categories every time, of others now and then. */
function fillBasket(turn: number, size: number) {
  const visited = Array.from({ length: size }, (_, step) =>
    step < size / 3 ? shelves[step * 5] : shelves[(turn * 11 + step * 7) % shelves.length],
  );
  const products = [...new Set(visited)].flatMap(({ id }, place): ShopProduct[] => {
    const onShelf = findProducts({ categories: [String(id)] });
    return onShelf.slice(place % 2, (place % 2) + 1);
  });
  return products.map((product, place) => ({
    product,
    quantity: product.type === 2 ? Math.max(product.min, 2 * product.step) : 1 + ((turn + place) % 3 === 0 ? 1 : 0),
  }));
}

const baskets = new Map<number, ReturnType<typeof fillBasket>>();

/** The purchases never change, so they are put together once for all resets. */
function basket(turn: number, size: number) {
  const filled = baskets.get(turn) ?? fillBasket(turn, size);
  baskets.set(turn, filled);
  return filled;
}

type Draft = Partial<Order> & {
  daysAgo: number;
  size: number;
  delivery?: Pick<Order, "deliveryAt" | "startHour" | "endHour">;
};

/** The last slot of each of the coming days that still leave time for changes. */
function comingDeliveries(zone: Zone) {
  const from = dayFromToday(2).toDate();
  return slotsBetween(zone, from, dayFromToday(12).toDate()).map((slots) => deliveryIn(slots[slots.length - 1]));
}

const deliveryIn = ({ startsAt, startHour, endHour }: { startsAt: Dayjs; startHour: string; endHour: string }) => ({
  deliveryAt: startsAt.toISOString(),
  startHour,
  endHour,
});

/** This evening or, if the evening has begun, tomorrow's first slot: too soon to change anything. */
function nextDelivery() {
  const isLate = dayjs().hour() >= 19;
  const startsAt = dayFromToday(isLate ? 1 : 0).hour(isLate ? 9 : 20);
  return deliveryIn({
    startsAt,
    startHour: startsAt.format("HH:mm"),
    endHour: startsAt.add(2, "hour").format("HH:mm"),
  });
}

export function createOrders([{ id: memberId }]: Member[], { addresses }: Delivery): Orders {
  const zone = zoneById(323) as Zone;
  const [soon, later] = comingDeliveries(zone);
  const drafts: Draft[] = [
    { daysAgo: 1, size: 14, delivery: soon },
    { daysAgo: 2, size: 3, delivery: later, parentId: 3 },
    { daysAgo: 3, size: 11, delivery: later, additionalId: 2 },
    { daysAgo: 4, size: 9, delivery: nextDelivery() },
    { daysAgo: 9, size: 6, state: "PAYMENT_DECLINED", reason: PAYMENT_REFUSED },
    { daysAgo: 16, size: 16 },
    { daysAgo: 24, size: 8, state: "CANCELED" },
    { daysAgo: 31, size: 12 },
    { daysAgo: 38, size: 5, state: "OUTSTANDING" },
    { daysAgo: 52, size: 18 },
    { daysAgo: 85, size: 10 },
    { daysAgo: 127, size: 13 },
    { daysAgo: 214, size: 9 },
    { daysAgo: 389, size: 15 },
  ];
  const idOf = (place: number | undefined) => place && 50318840 - place * 1273;

  const list = drafts.map(({ daysAgo, size, delivery, parentId, additionalId, ...rest }, index): Order => {
    const placedAt = dayFromToday(-daysAgo)
      .hour(9 + (index % 9))
      .minute((index * 17) % 60);
    const startsAt = dayFromToday(2 - daysAgo).hour(18);
    const items = [...basket(index, size)];
    // Orders of some time ago also contain products that are no longer sold.
    if (index % 4 === 1 && index > 4)
      items.push({ product: soldOutProducts[index % soldOutProducts.length], quantity: 1 });
    const counter = items.find(({ product }) => product.notes);
    return {
      id: idOf(index + 1) as number,
      memberId,
      parentId: idOf(parentId),
      additionalId: idOf(additionalId),
      placedAt: placedAt.toISOString(),
      state: "ACCEPTED",
      zone,
      address: addresses[memberId][0],
      ...(delivery ?? deliveryIn({ startsAt, startHour: "18:00", endHour: "20:00" })),
      isMoved: false,
      purchase: pricePurchase(items, { hasDelivery: !parentId }),
      remarks: counter ? { [counter.product.id]: "En dos bolsas, por favor" } : {},
      ...rest,
    };
  });
  return { list, nextId: 50318841 };
}
