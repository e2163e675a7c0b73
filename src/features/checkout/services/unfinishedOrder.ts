import { retry } from "es-toolkit/function/retry";
import { dayjs } from "#/core/model/dayjs";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { within } from "#/core/model/within";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import type { TolServiceError } from "#/core/requests/TolServiceError";
import { memberKey } from "#/core/state/heldMember";
import { isCartOf, type Quantities, quantitiesOfOrder } from "#/features/cart/model/quantities";
import { TaskTolGetMyShoppingOrderDetail, TaskTolGetMyShoppingOrders } from "#/features/orders/api/orderCalls";
import { EOrderStateEntity, type OrderDetailEntity } from "#/features/orders/model/OrderEntity";
import { orderDetailResponseMapper } from "#/features/orders/model/orderMappers";
import { untilInFront } from "#/platform/appState";

/*
 * The store's answer can get lost although it has placed the order. So each payment leaves a note on the device before
 * it is sent, which is deleted once the member has heard how it ended. If there still is one when the cart opens, or at
 * the next payment, the app first asks the store for that order.
 */

const { UnfinishedOrder } = OriginalStorageModel;

export type Note = Awaited<ReturnType<typeof UnfinishedOrder.loadFromStorage>>[string] & { member: string };

/** The rejection when nobody can say whether the order was placed. The member is told where to look. */
export const ORDER_UNKNOWN = "ORDER_UNKNOWN";

const PERSISTENCE = { retries: 2, delay: 1500 };
const PATIENCE_MS = 10_000;
/** An order that is not there or not paid after this time never will be. */
const MINUTES_TO_WAIT = 10;

async function saveNote({ member, ...note }: Note): Promise<Note> {
  await UnfinishedOrder.changeInStorage((notes) => ({ ...notes, [member]: note })).catch(() => {});
  return { ...note, member };
}

/** Notes that an order is about to be sent to the store. */
export const noteCheckout = (ordered: Quantities, earlierOrders?: Id[]) =>
  saveNote({ member: memberKey(), begun: dayjs().toISOString(), ordered, earlierOrders });

/** Adds the number that the store has given to the order. */
export const noteOrderId = (note: Note, orderId: Id) => saveNote({ ...note, orderId });

export const deleteNote = ({ member }: Note) =>
  UnfinishedOrder.changeInStorage(({ [member]: _, ...others }) => others).catch(() => {});

async function loadNote(): Promise<Note | undefined> {
  const own = memberKey();
  const held = (await UnfinishedOrder.loadFromStorage().catch(() => undefined))?.[own];
  return held && { ...held, member: own };
}

/** The accepted orders still to be delivered. After a delivery, the same products in the cart are for a new order. */
async function loadComingOrders() {
  const fields = { offset: 0, limit: 50, dateFromDelivery: dayjs().startOf("day").toISOString() };
  const { orders = [] } = await new TaskTolGetMyShoppingOrders().makeCallWithTokenControl(fields);
  return orders.map(({ order }) => order);
}

/** The numbers of the present orders, by which a new one can later be told from them. */
export const loadEarlierOrders = () =>
  retry(async () => (await loadComingOrders()).map(({ orderId }) => orderId), PERSISTENCE);

/** Gives undefined when the store does not know the order, as it may drop one that was never paid. */
const loadOrder = (orderId: Id) =>
  new TaskTolGetMyShoppingOrderDetail()
    .makeCallWithTokenControl(orderId)
    .then(orderDetailResponseMapper, (failure: TolServiceError) => {
      if (Number(failure.error?.meta.code) !== 404) throw failure;
      return undefined;
    });

/** Whoever asks again after a pause may by then do so in the name of the next member. */
function needSameMember(note: Note) {
  if (note.member !== memberKey()) throw EServiceErrorCodes.MEMBER_HAS_LEFT;
}

/** Finds the orders that were placed since the payment began, with the products that the cart had then. */
async function findNewOrders(note: Note) {
  needSameMember(note);
  const { begun, earlierOrders, ordered } = note;
  // Without the earlier orders the time must decide. The device's clock may be a little ahead of the store's.
  const earliest = dayjs(begun).subtract(1, "minute");
  const isNew = ({ orderId, date }: { orderId: Id; date: string }) =>
    earlierOrders ? !earlierOrders.includes(orderId) : dayjs(date).isAfter(earliest);
  const orders = await Promise.all((await loadComingOrders()).filter(isNew).map(({ orderId }) => loadOrder(orderId)));
  return orders.filter((order) => order && isCartOf(quantitiesOfOrder(order), ordered));
}

const isAccepted = (order?: OrderDetailEntity) => order?.order.state === EOrderStateEntity.ACCEPT;
/** False from the day after its delivery on: then the same products in the cart are for a new order. */
const isComing = (order?: OrderDetailEntity) => !order?.delivery.date.isBefore(dayjs(), "day");
/** Whether the order may still appear in the store, or still be paid. */
const isOpen = (order?: OrderDetailEntity) => !order || order.order.state === EOrderStateEntity.OUTSTANDING;

/**
 * Asks the store for the order of a note, again if the call fails and, unless `isStoreDone`, while the order is open.
 * Gives undefined when there is none, and rejects with "ORDER_UNKNOWN" when the store does not answer.
 */
async function findOrder(note: Note, isStoreDone: boolean) {
  let found: { order?: OrderDetailEntity } | undefined;
  const ask = async () => {
    needSameMember(note);
    found = { order: note.orderId === undefined ? (await findNewOrders(note))[0] : await loadOrder(note.orderId) };
    if (!isStoreDone && isOpen(found.order)) throw ORDER_UNKNOWN;
  };
  // The phone may have ended the bank's page while the member still approves the payment in the bank's app.
  await untilInFront();
  await within(
    PATIENCE_MS,
    retry(ask, PERSISTENCE).catch(() => {}),
  );
  if (!found) throw ORDER_UNKNOWN;
  return found.order;
}

/** Ends when the order is paid. Rejects with the store's reason when it is not, or with "ORDER_UNKNOWN". */
export async function waitForPayment(note: Note) {
  const order = await findOrder(note, false);
  if (isAccepted(order)) return;
  if (!isOpen(order)) await deleteNote(note);
  throw order?.order.errorReason;
}

/**
 * The call that was to place the order has failed. Gives the order if the store has placed it all the same, and
 * otherwise rejects with what the member is to be told.
 */
export async function findDespiteFailure(failure: unknown, note: Note): Promise<OrderDetailEntity> {
  const { error } = Object(failure) as Partial<TolServiceError>;
  // A store that answers with an error is done with the order: it may have refused a copy of a call that it has accepted.
  // After a broken connection it may still be placing it.
  const order = await findOrder(note, Boolean(error));
  if (order) return order;
  if (!error) throw ORDER_UNKNOWN;
  await deleteNote(note);
  throw failure;
}

/**
 * Gives the order of an earlier payment if it was paid without the member hearing of it, up to the day of its delivery.
 * Rejects with "ORDER_UNKNOWN" when the store does not answer. Ten minutes after that payment began, this no longer
 * keeps the member from buying.
 */
export async function findUnfinishedOrder(): Promise<OrderDetailEntity | undefined> {
  const note = await loadNote();
  if (!note) return undefined;
  const isOver = dayjs().diff(note.begun, "minute") >= MINUTES_TO_WAIT;
  try {
    const order = await findOrder(note, true);
    if (isAccepted(order) && isComing(order)) return order;
    if (isOver || !isOpen(order)) await deleteNote(note);
  } catch (unknown) {
    if (!isOver) throw unknown;
  }
  return undefined;
}

/**
 * Deletes the note once the member has heard of the order. Resolves with whether the store has placed it twice: when
 * the connection breaks before the answer, iPhones and browsers send a call again by themselves.
 */
export async function endCheckout(): Promise<boolean> {
  const note = await loadNote();
  if (!note) return false;
  await deleteNote(note);
  return (await retry(() => findNewOrders(note), { retries: 5, delay: 5000 })).length > 1;
}
