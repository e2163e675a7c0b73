import { delay } from "es-toolkit/promise/delay";
import { withTimeout } from "es-toolkit/promise/withTimeout";
import { dayjs } from "#/core/model/dayjs";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { memberCode } from "#/core/state/heldMember";
import { TaskTolGetMyShoppingOrders } from "#/features/orders/api/orderCalls";
import { EOrderStateEntity, type OrderDetailEntity } from "#/features/orders/model/OrderEntity";
import { asUserGetOrderById } from "#/features/orders/use-cases/asUserGetOrderById";

const { UnfinishedOrder } = OriginalStorageModel;

export type Note = Awaited<ReturnType<typeof UnfinishedOrder.loadFromStorage>>;

/** Rejection when an order may stand or not, and the store cannot be asked. */
export const ORDER_UNKNOWN = "ORDER_UNKNOWN";

/** The bank's word reaches the store a little later than the member. */
const PAUSES_MS = [0, 1000, 2000];
/** A slow store can place an order until then. */
const SLOW_STORE_SECONDS = 90;
const SLOW_STORE_PAUSE_MS = 5000;
/** The order itself does not wait for the list of the others. */
const PATIENCE_MS = 5000;
/** A payment that has not ended by then never will. */
const HOURS_TO_WAIT = 24;
/** The store's clock and the device's may differ by so much. */
const MINUTES_OF_DOUBT = 10;

/** The accepted orders that are still to be delivered. */
async function loadComingOrders() {
  const fields = { offset: 0, limit: 50, dateFromDelivery: dayjs().startOf("day").toISOString() };
  const { orders = [] } = await new TaskTolGetMyShoppingOrders().makeCallWithTokenControl(fields);
  return orders.map(({ order }) => order);
}

const keep = (note: Note) => UnfinishedOrder.replaceInStorage(note).catch(() => {});

/** Gives the numbers of the orders that stand, so that a new one can be told from them. */
export const loadEarlierOrders = () =>
  withTimeout(loadComingOrders, PATIENCE_MS).then(
    (orders) => orders.map(({ orderId }) => orderId),
    () => undefined,
  );

/** Notes that an order is about to be placed, to find it should its answer get lost. */
export async function noteCheckout(earlierOrders?: Id[]): Promise<Note> {
  const note = { memberCode: memberCode(), begun: dayjs().toISOString(), earlierOrders };
  await keep(note);
  return note;
}

export async function noteOrder(note: Note, orderId: Id): Promise<Note> {
  await keep({ ...note, orderId });
  return { ...note, orderId };
}

/** Notes that the store has not answered and may still be at it. */
export const noteSlowStore = (note: Note) => keep({ ...note, isStoreSlow: true });

/** The member has heard how it ended. */
export const forgetCheckout = () => keep({});

async function findOrderId({ orderId, earlierOrders, begun }: Note) {
  if (orderId !== undefined) return orderId;
  const earliest = dayjs(begun).subtract(MINUTES_OF_DOUBT, "minute");
  const orders = await loadComingOrders();
  const isNew = ({ orderId: id, date }: (typeof orders)[number]) =>
    earlierOrders ? !earlierOrders.some((earlier) => String(earlier) === String(id)) : dayjs(date).isAfter(earliest);
  return orders.find(isNew)?.orderId;
}

async function readOrder(note: Note) {
  // The questions come again after pauses, and must not go on in the next one's name.
  if (note.memberCode !== memberCode()) throw EServiceErrorCodes.MEMBER_HAS_LEFT;
  const id = await findOrderId(note);
  return id === undefined ? undefined : asUserGetOrderById(id);
}

const isAccepted = (order?: OrderDetailEntity) => order?.order.state === EOrderStateEntity.ACCEPT;
const isWaiting = (order?: OrderDetailEntity) => !order || order.order.state === EOrderStateEntity.OUTSTANDING;

/**
 * Asks the store what has become of an order, more than once while that is open. Gives nothing when there is no such
 * order, and rejects with "ORDER_UNKNOWN" when the store does not tell.
 */
export async function findOutcome(note: Note): Promise<{ order?: OrderDetailEntity; isPaid: boolean }> {
  let order: OrderDetailEntity | undefined;
  let isTold = false;
  for (const pause of PAUSES_MS) {
    await delay(pause);
    try {
      order = await readOrder(note);
      isTold = true;
      if (!isWaiting(order)) break;
    } catch {
      isTold = false;
    }
  }
  if (!isTold) throw ORDER_UNKNOWN;
  return { order, isPaid: isAccepted(order) };
}

/**
 * Gives the order of an earlier checkout that was paid without the member hearing of it. `isAboutToPay` waits for a slow
 * store to finish that one first.
 */
export async function findUnfinishedOrder(isAboutToPay = false): Promise<OrderDetailEntity | undefined> {
  const note = await UnfinishedOrder.loadFromStorage().catch((): Note => ({}));
  if (!note.begun || note.memberCode !== memberCode()) return undefined;
  const isStoreAtIt = () => note.isStoreSlow && dayjs().diff(note.begun, "second") < SLOW_STORE_SECONDS;
  let order = await readOrder(note);
  while (isAboutToPay && !order && isStoreAtIt()) {
    await delay(SLOW_STORE_PAUSE_MS);
    order = await readOrder(note);
  }
  if (isAccepted(order)) return order;
  if (!isWaiting(order) || dayjs().diff(note.begun, "hour") >= HOURS_TO_WAIT) await forgetCheckout();
  return undefined;
}
