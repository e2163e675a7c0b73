import { retry } from "es-toolkit/function/retry";
import { dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import { within } from "#/core/model/within";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import type { TolServiceError } from "#/core/requests/TolServiceError";
import { memberCode } from "#/core/state/heldMember";
import { isCartOf, type Quantities, quantitiesOfOrder } from "#/features/cart/model/quantities";
import { TaskTolGetMyShoppingOrderDetail, TaskTolGetMyShoppingOrders } from "#/features/orders/api/orderCalls";
import { EOrderStateEntity, type OrderDetailEntity } from "#/features/orders/model/OrderEntity";
import { orderDetailResponseMapper } from "#/features/orders/model/orderMappers";

/*
 * An answer can get lost while the store places the order all the same. So each checkout is noted before it is sent, and
 * the note stays until the member has heard of the order. Whoever finds a note asks the store for that order first.
 */

const { UnfinishedOrder } = OriginalStorageModel;

export type Note = Awaited<ReturnType<typeof UnfinishedOrder.loadFromStorage>>[string] & { memberCode: string };

/** Rejection when an order may stand or not: the member is told where to look. */
export const ORDER_UNKNOWN = "ORDER_UNKNOWN";

const PERSISTENCE = { retries: 2, delay: 1500 };
const PATIENCE_MS = 10_000;
/** A payment that has not ended by then never will. */
const MINUTES_TO_WAIT = 10;

async function keep({ memberCode, ...note }: Note): Promise<Note> {
  await UnfinishedOrder.changeInStorage((notes) => ({ ...notes, [memberCode]: note })).catch(() => {});
  return { ...note, memberCode };
}

/** Notes that an order of these products is about to be placed. */
export const noteCheckout = (ordered: Quantities, earlierOrders?: Id[]) =>
  keep({ memberCode: memberCode() ?? "", begun: dayjs().toISOString(), ordered, earlierOrders });

/** Notes the number that the store has given to the order. */
export const noteOrder = (note: Note, orderId: Id) => keep({ ...note, orderId });

/** How it ended is known. */
export const forgetCheckout = ({ memberCode }: Note) =>
  UnfinishedOrder.changeInStorage(({ [memberCode]: _, ...others }) => others).catch(() => {});

async function loadNote(): Promise<Note | undefined> {
  const own = memberCode() ?? "";
  const held = (await UnfinishedOrder.loadFromStorage().catch(() => undefined))?.[own];
  return held && { ...held, memberCode: own };
}

/** The accepted orders that are still to be delivered. The products of all others may be in the cart for the next one. */
async function loadComingOrders() {
  const fields = { offset: 0, limit: 50, dateFromDelivery: dayjs().startOf("day").toISOString() };
  const { orders = [] } = await new TaskTolGetMyShoppingOrders().makeCallWithTokenControl(fields);
  return orders.map(({ order }) => order);
}

/** Gives the numbers of the orders that stand, so that a new one can be told from them. */
export const loadEarlierOrders = () =>
  retry(async () => (await loadComingOrders()).map(({ orderId }) => orderId), PERSISTENCE);

/** Gives nothing when the store does not know the order: it may drop one that was never paid. */
const loadOrder = (orderId: Id) =>
  new TaskTolGetMyShoppingOrderDetail()
    .makeCallWithTokenControl(orderId)
    .then(orderDetailResponseMapper, (failure: TolServiceError) => {
      if (Number(failure.error?.meta.code) !== 404) throw failure;
      return undefined;
    });

/** Gives the orders that have come since that checkout began and hold what the cart held. */
async function findNewOrders({ begun, earlierOrders, ordered }: Note) {
  // Where the earlier ones could not be loaded, the clocks must tell; the device's may be a little ahead.
  const earliest = dayjs(begun).subtract(1, "minute");
  const isNew = ({ orderId, date }: { orderId: Id; date: string }) =>
    earlierOrders ? !earlierOrders.includes(orderId) : dayjs(date).isAfter(earliest);
  const orders = await Promise.all((await loadComingOrders()).filter(isNew).map(({ orderId }) => loadOrder(orderId)));
  return orders.filter((order) => order && isCartOf(quantitiesOfOrder(order), ordered));
}

const readOrder = async (note: Note) =>
  note.orderId === undefined ? (await findNewOrders(note))[0] : loadOrder(note.orderId);

const isAccepted = (order?: OrderDetailEntity) => order?.order.state === EOrderStateEntity.ACCEPT;
const isWaiting = (order?: OrderDetailEntity) => !order || order.order.state === EOrderStateEntity.OUTSTANDING;

/**
 * Gives the order of that checkout, if there is one, or rejects with "ORDER_UNKNOWN" when the store does not tell. Asks
 * again while it cannot be read, and while it may still come or be paid: store and bank can be slower than the line.
 */
async function findOrder(note: Note, isStoreDone: boolean) {
  let found: { order?: OrderDetailEntity } | undefined;
  const ask = async () => {
    found = { order: await readOrder(note) };
    if (!isStoreDone && isWaiting(found.order)) throw ORDER_UNKNOWN;
  };
  await within(
    PATIENCE_MS,
    retry(ask, PERSISTENCE).catch(() => {}),
  );
  if (!found) throw ORDER_UNKNOWN;
  return found.order;
}

/** Rejects with the reason when an order is not paid, and with "ORDER_UNKNOWN" when the store does not tell. */
export async function needPayment(note: Note) {
  const order = await findOrder(note, false);
  if (isAccepted(order)) return;
  if (!isWaiting(order)) await forgetCheckout(note);
  throw order?.order.errorReason;
}

/** Gives the order that stands although the call that was to place it has failed, or rejects with what to tell. */
export async function findDespiteFailure(failure: unknown, note: Note): Promise<OrderDetailEntity> {
  const { error } = Object(failure) as Partial<TolServiceError>;
  const isRefused = Number(error?.meta.code) < 500;
  const order = await findOrder(note, Boolean(error)).catch((unknown) => Promise.reject(isRefused ? failure : unknown));
  if (order) return order;
  if (!error) throw ORDER_UNKNOWN;
  await forgetCheckout(note);
  throw failure;
}

/**
 * Gives the order of an earlier checkout that was paid without the member hearing of it. Rejects with "ORDER_UNKNOWN" when
 * the store does not tell; some minutes later that keeps nobody from buying any more.
 */
export async function findUnfinishedOrder(): Promise<OrderDetailEntity | undefined> {
  const note = await loadNote();
  if (!note) return undefined;
  const isOver = dayjs().diff(note.begun, "minute") >= MINUTES_TO_WAIT;
  try {
    const order = await findOrder(note, true);
    if (isAccepted(order)) return order;
    if (isOver || !isWaiting(order)) await forgetCheckout(note);
  } catch (unknown) {
    if (!isOver) throw unknown;
  }
  return undefined;
}

/**
 * The member has heard of the order. Tells whether the store holds it twice: when a connection breaks before the answer,
 * phones and browsers send the call again by themselves.
 */
export async function endCheckout(): Promise<boolean> {
  const note = await loadNote();
  if (!note) return false;
  await forgetCheckout(note);
  return (await retry(() => findNewOrders(note), { retries: 5, delay: 5000 })).length > 1;
}
