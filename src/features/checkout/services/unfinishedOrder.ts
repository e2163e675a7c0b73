import { delay } from "es-toolkit/promise/delay";
import { withTimeout } from "es-toolkit/promise/withTimeout";
import { dayjs } from "#/core/model/dayjs";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import type { TolServiceError } from "#/core/requests/TolServiceError";
import { memberCode } from "#/core/state/heldMember";
import { isCartOf, type Quantities, quantitiesOfOrder } from "#/features/cart/model/quantities";
import { TaskTolGetMyShoppingOrderDetail, TaskTolGetMyShoppingOrders } from "#/features/orders/api/orderCalls";
import { EOrderStateEntity, type OrderDetailEntity } from "#/features/orders/model/OrderEntity";
import { orderDetailResponseMapper } from "#/features/orders/model/orderMappers";

/*
 * An answer can get lost while the store places the order all the same. So each checkout is noted before it is sent, and
 * the note stays until the member has heard how it ended. Whoever finds a note asks the store for that order first.
 */

const { UnfinishedOrder } = OriginalStorageModel;

export type Note = Awaited<ReturnType<typeof UnfinishedOrder.loadFromStorage>>[string] & { memberCode: string };

/** Rejection when an order may stand or not, and the store cannot be asked. */
export const ORDER_UNKNOWN = "ORDER_UNKNOWN";

/** So long after its beginning the store can still place an order whose answer nobody waits for any more. */
const STORE_SECONDS = 30;
/** The same for a store that has already been slow. */
const SLOW_STORE_SECONDS = 90;
const SLOW_SECONDS = 10;
const STORE_PAUSE_MS = 5000;
/** The bank's word reaches the store a little later than the member. */
const BANK_PAUSES_MS = [0, 1000, 2000];
/** Neither an order nor its refusal waits longer for the list of the others. */
const PATIENCE_MS = 5000;
/** A payment that has not ended by then never will. */
const HOURS_TO_WAIT = 24;
/** The store's clock and the device's may differ by so much. */
const MINUTES_OF_DOUBT = 10;

/** The accepted orders that are still to be delivered, the newest first. */
export async function loadComingOrders() {
  const fields = { offset: 0, limit: 50, dateFromDelivery: dayjs().startOf("day").toISOString() };
  const { orders = [] } = await new TaskTolGetMyShoppingOrders().makeCallWithTokenControl(fields);
  return orders;
}

/** Gives the numbers of the orders that stand, so that a new one can be told from them. */
export const loadEarlierOrders = () =>
  withTimeout(loadComingOrders, PATIENCE_MS).then(
    (orders) => orders.map(({ order }) => order.orderId),
    () => undefined,
  );

async function keep({ memberCode, ...note }: Note): Promise<Note> {
  await UnfinishedOrder.changeInStorage((notes) => ({ ...notes, [memberCode]: note })).catch(() => {});
  return { ...note, memberCode };
}

/** Notes that an order of these products is about to be placed. */
export const noteCheckout = (ordered: Quantities, earlierOrders?: Id[]) =>
  keep({ memberCode: memberCode() ?? "", begun: dayjs().toISOString(), ordered, earlierOrders });

/** Notes the number that the store has given to the order. */
export const noteOrder = (note: Note, orderId: Id) => keep({ ...note, orderId, storeSeconds: 0 });

/** The member has heard how it ended. */
export const forgetCheckout = () =>
  UnfinishedOrder.changeInStorage(({ [memberCode() ?? ""]: _, ...others }) => others).catch(() => {});

/** Gives nothing when the store does not know the order: it may drop one that was never paid. */
const loadOrder = (orderId: Id) =>
  new TaskTolGetMyShoppingOrderDetail()
    .makeCallWithTokenControl(orderId)
    .then(orderDetailResponseMapper, (failure: TolServiceError) => {
      if (Number(failure.error?.meta.code) !== 404) throw failure;
      return undefined;
    });

/** Gives the order of that checkout: by its number, or else the one that is new and holds what the cart held. */
async function readOrder({ orderId, earlierOrders, begun, ordered, memberCode: own }: Note) {
  // The questions come again after pauses, and must not go on in the next one's name.
  if (own !== memberCode()) throw EServiceErrorCodes.MEMBER_HAS_LEFT;
  if (orderId !== undefined) return loadOrder(orderId);
  const earlier = earlierOrders?.map(String);
  const earliest = dayjs(begun).subtract(MINUTES_OF_DOUBT, "minute");
  for (const { order } of await loadComingOrders()) {
    const isNew = earlier ? !earlier.includes(String(order.orderId)) : dayjs(order.date).isAfter(earliest);
    const found = isNew ? await loadOrder(order.orderId) : undefined;
    if (found && isCartOf(quantitiesOfOrder(found), ordered)) return found;
  }
  return undefined;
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
  for (const pause of BANK_PAUSES_MS) {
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
 * Gives the order that the store has accepted although the call that was to place it has failed. Rejects with that
 * failure when there is none, and with "ORDER_UNKNOWN" while the store may still be at it.
 */
export async function findDespiteFailure(failure: unknown, note: Note): Promise<OrderDetailEntity> {
  const { error } = failure as TolServiceError;
  if (Number(error?.meta.code) < 500) return findDespiteRefusal(failure, note);
  const isSlow = dayjs().diff(note.begun, "second") >= SLOW_SECONDS;
  const outcome = await findOutcome(note).catch(() => undefined);
  if (outcome?.order && outcome.isPaid) return outcome.order;
  // A store that has answered in time is done with it.
  const storeSeconds = isSlow ? SLOW_STORE_SECONDS : error ? 0 : STORE_SECONDS;
  await keep({ ...note, storeSeconds });
  throw outcome && !storeSeconds ? failure : ORDER_UNKNOWN;
}

/**
 * When a connection breaks, phones and browsers send the call again by themselves. The store can refuse the second one
 * because it has accepted the first.
 */
async function findDespiteRefusal(failure: unknown, note: Note) {
  const order = await withTimeout(() => readOrder(note), PATIENCE_MS).catch(async () => {
    await keep({ ...note, storeSeconds: 0 });
    throw ORDER_UNKNOWN;
  });
  if (order && isAccepted(order)) return order;
  await forgetCheckout();
  throw failure;
}

/**
 * Gives the order of an earlier checkout that was paid without the member hearing of it. While the member is about to
 * pay, it waits for the store to finish that one first.
 */
export async function findUnfinishedOrder(isAboutToPay = () => false): Promise<OrderDetailEntity | undefined> {
  const own = memberCode() ?? "";
  const held = (await UnfinishedOrder.loadFromStorage().catch(() => undefined))?.[own];
  if (!held) return undefined;
  const note = { ...held, memberCode: own };
  // Whoever closes the app in the middle may do so because the store is slow.
  const { begun, storeSeconds = SLOW_STORE_SECONDS } = note;
  // A clock that was put back must not make this wait for hours.
  const isStoreAtIt = () => Math.abs(dayjs().diff(begun, "second")) < storeSeconds;
  let order = await readOrder(note);
  while (isAboutToPay() && !order && isStoreAtIt()) {
    await delay(STORE_PAUSE_MS);
    order = await readOrder(note);
  }
  if (isAccepted(order)) return order;
  if (!isWaiting(order) || dayjs().diff(begun, "hour") >= HOURS_TO_WAIT) await forgetCheckout();
  return undefined;
}
