import { compact } from "es-toolkit/array/compact";
import { dropWhile } from "es-toolkit/array/dropWhile";
import { retry } from "es-toolkit/function/retry";
import { isEqual } from "es-toolkit/predicate/isEqual";
import { delay } from "es-toolkit/promise/delay";
import { withTimeout } from "es-toolkit/promise/withTimeout";
import { dayjs } from "#/core/model/dayjs";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import type { TolServiceError } from "#/core/requests/TolServiceError";
import { memberCode } from "#/core/state/heldMember";
import { isCartOf, type Quantities, quantitiesOfOrder } from "#/features/cart/model/quantities";
import {
  TaskTolGetMyShoppingOrderCancel,
  TaskTolGetMyShoppingOrderDetail,
  TaskTolGetMyShoppingOrders,
} from "#/features/orders/api/orderCalls";
import { EOrderStateEntity, type OrderDetailEntity } from "#/features/orders/model/OrderEntity";
import { orderDetailResponseMapper } from "#/features/orders/model/orderMappers";

/*
 * An answer can get lost while the store places the order all the same. So each checkout is noted before it is sent, and
 * the note stays until the member has heard how it ended, and the store holds the order only once. Whoever finds a note
 * asks the store for that order first.
 */

const { UnfinishedOrder } = OriginalStorageModel;

export type Note = Awaited<ReturnType<typeof UnfinishedOrder.loadFromStorage>>[string] & { memberCode: string };

/** Rejection when an order may stand or not, and the store cannot be asked. */
export const ORDER_UNKNOWN = "ORDER_UNKNOWN";

/** So long after its beginning the store can still place an order whose answer nobody waits for any more. */
const STORE_SECONDS = 30;
/** The same for a store that has already been slow. */
const SLOW_STORE_SECONDS = 90;
const SLOW_MS = 10_000;
const PAUSE_MS = 1500;
/** The bank's word reaches the store a little later than the member. */
const QUESTIONS = 3;
/** A payment that has not ended by then never will. */
const HOURS_TO_WAIT = 24;
/** The store's clock and the device's may differ by so much. */
const MINUTES_OF_DOUBT = 10;
/** The connection may still be as bad as it was for the order. */
const PERSISTENCE = { retries: 3, delay: 5000 };

async function keep({ memberCode, ...note }: Note): Promise<Note> {
  await UnfinishedOrder.changeInStorage((notes) => ({ ...notes, [memberCode]: note })).catch(() => {});
  return { ...note, memberCode };
}

/** Notes that an order of these products is about to be placed. */
export const noteCheckout = (ordered: Quantities, earlierOrders?: Id[], toldOrder?: Id) =>
  keep({ memberCode: memberCode() ?? "", begun: dayjs().toISOString(), ordered, earlierOrders, toldOrder });

/** Notes the number that the store has given to the order. */
export const noteOrder = (note: Note, orderId: Id) => keep({ ...note, orderId, storeSeconds: 0 });

/** The note of a later checkout stays. Another tab that is about to pay can still tell that there was this one. */
export const forgetCheckout = ({ memberCode, begun, toldOrder }: Note) =>
  UnfinishedOrder.changeInStorage((notes) => {
    if (notes[memberCode]?.begun !== begun) return notes;
    return { ...notes, [memberCode]: { begun, ordered: {}, toldOrder, isOver: true } };
  }).catch(() => {});

export async function loadNote(): Promise<Note | undefined> {
  const own = memberCode() ?? "";
  const held = (await UnfinishedOrder.loadFromStorage().catch(() => undefined))?.[own];
  return held && { ...held, memberCode: own };
}

/** Whether another tab has begun a checkout since that note was read. */
export async function hasBegunElsewhere(last?: Note) {
  const note = await loadNote();
  return note !== undefined && note.begun !== last?.begun;
}

/**
 * The accepted orders that are still to be delivered, the newest first. After its delivery the same products in the cart
 * are for the next one.
 */
async function loadComingOrders() {
  const fields = { offset: 0, limit: 50, dateFromDelivery: dayjs().startOf("day").toISOString() };
  const { orders = [] } = await new TaskTolGetMyShoppingOrders().makeCallWithTokenControl(fields);
  return orders.map(({ order }) => order);
}

/**
 * Gives the numbers of the orders that stand, so that a new one can be told from them. Without these the same order of a
 * moment ago could be taken for it.
 */
export const loadEarlierOrders = () =>
  retry(async () => (await loadComingOrders()).map(({ orderId }) => orderId), { retries: 2, delay: PAUSE_MS });

/** Gives nothing when the store does not know the order: it may drop one that was never paid. */
const loadOrder = (orderId: Id) =>
  new TaskTolGetMyShoppingOrderDetail()
    .makeCallWithTokenControl(orderId)
    .then(orderDetailResponseMapper, (failure: TolServiceError) => {
      if (Number(failure.error?.meta.code) !== 404) throw failure;
      return undefined;
    });

/** Gives the orders that have come since that checkout began, the newest first. */
async function findNewOrders({ earlierOrders, toldOrder, begun }: Note) {
  const earliest = dayjs(begun).subtract(MINUTES_OF_DOUBT, "minute");
  return (await loadComingOrders()).filter(({ orderId, date }) =>
    earlierOrders
      ? !earlierOrders.includes(orderId)
      : dayjs(date).isAfter(earliest) && String(orderId) !== String(toldOrder),
  );
}

const loadOrders = async (orders: { orderId: Id }[]) =>
  compact(await Promise.all(orders.map(({ orderId }) => loadOrder(orderId))));

/** Questions come again after pauses, and must not go on in the next one's name. */
function needSameMember(note: Note) {
  if (note.memberCode !== memberCode()) throw EServiceErrorCodes.MEMBER_HAS_LEFT;
}

/** Gives the order of that checkout: by its number, or else the one that is new and holds what the cart held. */
async function readOrder(note: Note) {
  needSameMember(note);
  if (note.orderId !== undefined) return loadOrder(note.orderId);
  const orders = await loadOrders(await findNewOrders(note));
  return orders.find((order) => isCartOf(quantitiesOfOrder(order), note.ordered));
}

/**
 * When a connection breaks before the answer, phones and browsers send the call again by themselves, and the store can
 * place the order twice. Cancels the first one: the member is told of the second. Only an order that has come since this
 * checkout began, right before the other, and holds just the same, is one that nobody asked for.
 */
function cancelRepeatedOrder(note: Note) {
  retry(async () => {
    needSameMember(note);
    const orders = note.earlierOrders ? await findNewOrders(note) : [];
    // Of two devices that pay for the same cart only the later one cancels: otherwise no order would be left.
    const [told, ...older] = dropWhile(orders, ({ orderId }) => String(orderId) !== String(note.orderId));
    const rightBefore = older.filter(({ date }) => dayjs(told.date).diff(date, "second") < SLOW_STORE_SECONDS);
    for (const one of await loadOrders(rightBefore)) {
      if (isEqual(quantitiesOfOrder(one), note.ordered))
        await new TaskTolGetMyShoppingOrderCancel().makeCallWithTokenControl(one.order.id);
    }
    await forgetCheckout(note);
  }, PERSISTENCE).catch(() => {});
}

/** The member has heard of the order. */
export async function endCheckout(orderId: Id) {
  const note = await loadNote();
  if (note) cancelRepeatedOrder(await keep({ ...note, orderId, toldOrder: orderId, isTold: true }));
}

const isAccepted = (order?: OrderDetailEntity) => order?.order.state === EOrderStateEntity.ACCEPT;
const isWaiting = (order?: OrderDetailEntity) => !order || order.order.state === EOrderStateEntity.OUTSTANDING;

/**
 * Asks the store for the order of that checkout, and again after pauses while it is open, or cannot be read, and that is
 * worth waiting for. Rejects with "ORDER_UNKNOWN" when the store does not tell.
 */
async function followOrder(note: Note, isWorthWaiting: (isRead: boolean) => boolean) {
  for (;;) {
    try {
      const order = await readOrder(note);
      if (!isWaiting(order) || !isWorthWaiting(true)) return order;
    } catch {
      if (!isWorthWaiting(false)) throw ORDER_UNKNOWN;
    }
    await delay(PAUSE_MS);
  }
}

/**
 * Tells the member who waits for it what has become of an order: a slow store does not keep them long. What is not there
 * once the store is done with it will not come.
 */
async function findOutcome(note: Note, isStoreDone = false) {
  let left = QUESTIONS;
  const isWorthWaiting = (isRead: boolean) => !(isRead && isStoreDone) && --left > 0;
  const outcome = withTimeout(() => followOrder(note, isWorthWaiting), SLOW_MS);
  return outcome.catch(() => Promise.reject(ORDER_UNKNOWN));
}

/** Rejects with the reason when an order is not paid, and with "ORDER_UNKNOWN" when the store does not tell. */
export async function needPayment(note: Note) {
  const order = await findOutcome(note);
  if (!isAccepted(order)) throw order?.order.errorReason;
}

/**
 * Gives the order that the store has accepted although the call that was to place it has failed. Rejects with that
 * failure when there is none, and with "ORDER_UNKNOWN" while the store may still be at it. A denied payment has no
 * failure to tell.
 */
export async function findDespiteFailure(failure: unknown, note: Note): Promise<OrderDetailEntity> {
  const { error } = Object(failure) as Partial<TolServiceError>;
  // The store can refuse a call that was sent again because it has accepted the first.
  const isRefused = !failure || Number(error?.meta.code) < 500;
  const isSlow = dayjs().diff(note.begun) >= SLOW_MS;
  // A store that has answered in time is done with it.
  const storeSeconds = isRefused ? 0 : isSlow ? SLOW_STORE_SECONDS : error ? 0 : STORE_SECONDS;
  await keep({ ...note, storeSeconds });
  const order = await findOutcome(note, isRefused);
  if (order && isAccepted(order)) return order;
  if (isRefused) await forgetCheckout(note);
  throw storeSeconds ? ORDER_UNKNOWN : failure;
}

/**
 * Gives the order of an earlier checkout that was paid without the member hearing of it. While the member is about to
 * pay, it waits for the store to finish that one first.
 */
export async function findUnfinishedOrder(isAboutToPay = () => false): Promise<OrderDetailEntity | undefined> {
  const note = await loadNote();
  if (!note || note.isOver) return undefined;
  if (note.isTold) {
    cancelRepeatedOrder(note);
    return undefined;
  }
  // Whoever closes the app in the middle may do so because the store is slow.
  const { begun, storeSeconds = SLOW_STORE_SECONDS } = note;
  // A clock that was put back must not make this wait for hours.
  const isStoreAtIt = () => Math.abs(dayjs().diff(begun, "second")) < storeSeconds;
  const order = await followOrder(note, (isRead) => isRead && isAboutToPay() && isStoreAtIt());
  if (isAccepted(order)) return order;
  if (!isWaiting(order) || dayjs().diff(begun, "hour") >= HOURS_TO_WAIT) await forgetCheckout(note);
  return undefined;
}
