import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EmpathyQueryAnalytics } from "#/core/analytics/EmpathyQueryAnalytics";
import { type Dayjs, dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import { within } from "#/core/model/within";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { unlessMemberLeaves } from "#/core/state/session";
import { type Quantities, quantitiesOfCart, quantitiesOfOrder } from "#/features/cart/model/quantities";
import { sendAllEdits } from "#/features/cart/services/cartEdits";
import { refreshShoppingCart, removeOrderedItems } from "#/features/cart/services/storedCart";
import type { DeliveryTimeSlot } from "#/features/delivery/model/DeliverySchedule";
import { formatOrderAddress } from "#/features/orders/model/formatOrderAddress";
import { MyOnlineShoppingsSliceActions } from "#/features/orders/model/MyOnlineShoppingsReducer";
import type { OrderDelivery } from "#/features/orders/model/MyShoppingOrder";
import type { MyShoppingOrderDetail } from "#/features/orders/model/MyShoppingOrderDetail";
import type { OrderDetailEntity } from "#/features/orders/model/OrderEntity";
import { asUserGetOrderById } from "#/features/orders/use-cases/asUserGetOrderById";
import { BuildConfig } from "#/platform/buildConfig";
import { leaveBreadcrumb } from "#/platform/crashReporter";
import { TaskTolPostCheckout, TaskTolPostCheckoutAP } from "../api/checkoutCalls";
import { type BuyData, EPaymentStatus, type TolCheckoutAnswer } from "../model/TolCheckout";
import { transformParametersToHtml } from "./transformParametersToHtml";
import {
  deleteNote,
  findDespiteFailure,
  findUnfinishedOrder,
  loadEarlierOrders,
  type Note,
  noteCheckout,
  noteOrderId,
  ORDER_UNKNOWN,
  waitForPayment,
} from "./unfinishedOrder";

export interface CheckoutResult {
  buyData: BuyData;
  /** The placed order to which the new one adds, if there is one. */
  ApMode?: MyShoppingOrderDetail;
}

const PATIENCE_MS = 5000;

/** For what the payment can do without: gives undefined when it fails, or takes too long. */
function patiently<Answer>(step: Promise<Answer>) {
  const answer = step.catch(() => undefined);
  return unlessMemberLeaves(within(PATIENCE_MS, answer));
}

const state = () => AppStore.getState();

type Delivery = Pick<OrderDelivery, "initialRangeHour" | "endRangeHour" | "address"> & { date: Dayjs | string };

const deliveryIn = ({ day, startHour, endHour }: DeliveryTimeSlot): Delivery => ({
  date: day,
  initialRangeHour: startHour,
  endRangeHour: endHour,
});

/** What the member has chosen for the order. Throws if the slot or the way to pay is missing. */
function readChoices() {
  const { MyOnlineShoppingsApModeReducer, ShoppingCarReducer, TolUserDataReducer } = state();
  const { orderDetails } = MyOnlineShoppingsApModeReducer;
  const { selectedProducts: cart, deliveryScheduleSlotSelected: slot, paymentType, ...choices } = ShoppingCarReducer;
  const { selectedAddress: address } = TolUserDataReducer;
  const delivery = orderDetails?.delivery ?? (slot && deliveryIn(slot));
  if (!delivery) throw "FALTA_DIRECCION_DE_ENTREGA";
  if (!cart || !paymentType) throw "FALTA_METODO_PAGO";
  const amount = cart.summary?.totals?.totalOrderAmountToPay ?? 0;
  return { ...choices, orderDetails, cart, amount, slot, delivery, paymentType, address };
}

type Choices = ReturnType<typeof readChoices>;

/** Gives the function that makes the call to the store. Throws if the address is missing. */
function prepareOrder(choices: Choices, sendBillData: boolean): () => Promise<TolCheckoutAnswer> {
  const { orderDetails, address, slot, paymentType, payType, storeCard, userSelectedCreditCard: card } = choices;
  const { userName, tolApplicationPreferences } = state().TolUserDataReducer;
  const order = {
    shippingMethod: "D" as const,
    paymentOrder: {
      amount: choices.amount,
      urlPaymentOk: BuildConfig.PAYMENT_OK_URL,
      urlPaymentKo: BuildConfig.PAYMENT_KO_URL,
      shopperUserName: userName,
      paymentMethodType: paymentType.id,
      paymentMethodOptions: { payType, saveCard: !card?.id && storeCard, cardRef: card?.id },
    },
    allowReplacement: choices.isContactAllow ? (1 as const) : (0 as const),
    ...(tolApplicationPreferences?.wantInvoice && { sendBillData }),
  };
  if (orderDetails) {
    leaveBreadcrumb("Pago ApMode");
    const { orderId: parentOrderId, shippingZoneId } = orderDetails.order;
    return () => new TaskTolPostCheckoutAP().makeCallWithTokenControl({ ...order, parentOrderId, shippingZoneId });
  }
  leaveBreadcrumb("Pago no ApMode");
  const shippingZoneId = address?.shippingAreas?.[0]?.shippingZoneId;
  if (!address || shippingZoneId === undefined) throw "FALTA_DIRECCION";
  const delivery = { userDeliveryAddressId: address.id, timeSlotId: String(slot?.idSlot), shippingZoneId };
  return () => new TaskTolPostCheckout().makeCallWithTokenControl({ ...order, ...delivery });
}

/** Opens the bank's page, and ends when the order is paid. Rejects with the store's reason when it is not. */
const payOnBankPage = (answer: TolCheckoutAnswer, note: Note) =>
  new Promise<void>((resolve, reject) => {
    navigate(EScreenConstants.BUY_SUMMARY_HTML_REQUEST_SCREEN, {
      httpToOpen: transformParametersToHtml(answer),
      onSuccess: resolve,
      onFail: (isStillOpen) =>
        waitForPayment(note).then(resolve, (reason) => {
          // While the page is open the member may still pay there. If they leave it instead, `onFail` comes again.
          if (!isStillOpen) reject(reason);
        }),
    });
  });

/** Ends when the order is paid, and otherwise rejects. */
async function pay(answer: TolCheckoutAnswer, note: Note) {
  const { paymentStatus, paymentMethodResponse } = answer.orderPayment;
  switch (paymentStatus) {
    case EPaymentStatus.ACCEPTED:
      leaveBreadcrumb("Pago ACCEPTED");
      return;
    case EPaymentStatus.PENDING:
      leaveBreadcrumb("Pago PENDING");
      // Any other address could run a script, in browsers even with access to this app.
      if (!/^https?:/i.test(paymentMethodResponse?.redirect?.formAction ?? "")) throw undefined;
      return payOnBankPage(answer, note);
    case EPaymentStatus.DENIED:
      leaveBreadcrumb("Pago DENIED");
      await deleteNote(note);
      throw undefined;
    default:
      leaveBreadcrumb("Pago OTRO");
      return waitForPayment(note);
  }
}

function logPurchase({ cart, amount }: Choices, orderId: string) {
  const products = cart.productsData?.products ?? [];
  const deliveryCosts = cart.otherItems?.expenses?.deliveryCosts;
  AnalyticsUtils.logPurchase({ value: amount, products, orderId, deliveryCosts });
  EmpathyQueryAnalytics.trackCheckout(
    products.map(({ product }) => product),
    orderId,
  ).catch(() => {});
}

/** What the confirmation shows of an order. */
const buyDataOf = (
  orderId: Id,
  { date, initialRangeHour, endRangeHour, address }: Delivery,
  addressName = "",
): BuyData => ({
  id: String(orderId ?? ""),
  email: state().TolUserDataReducer.email,
  date: dayjs(date).utc().format("DD/MM/YYYY"),
  iHour: initialRangeHour,
  eHour: endRangeHour,
  address: formatOrderAddress(address) || addressName,
});

/** The list of orders in the state lacks the new one. Once emptied, it is loaded again when it is shown. */
const forgetOrders = () => AppStore.dispatch(MyOnlineShoppingsSliceActions.resetReducer());

/** Sends the order to the store, and waits until it is paid. */
async function placeOrder(choices: Choices, send: () => Promise<TolCheckoutAnswer>, note: Note): Promise<BuyData> {
  let answer: TolCheckoutAnswer;
  try {
    answer = await send();
  } catch (failure) {
    const { order, delivery } = await findDespiteFailure(failure, note);
    return buyDataOf(order.id, delivery);
  }
  const { orderId, orderPayment } = answer;
  // Not the whole answer: it holds the form for the bank, which must not get into a crash report.
  leaveBreadcrumb("Pago Checkout completo", { orderId, paymentStatus: orderPayment.paymentStatus });
  forgetOrders();
  const { delivery, address, cart, amount, paymentType } = choices;
  const products = cart.productsData?.products ?? [];
  AnalyticsUtils.logAddPaymentInfo({ value: amount, paymentType: paymentType.type ?? "", products });
  leaveBreadcrumb("Pago Comienza fase de pasarela de pago");
  await pay(answer, await noteOrderId(note, orderId));
  return buyDataOf(orderId, delivery, address?.alias);
}

/** Whether both are the same placed order, or both are none. */
const isSameOrder = (one?: Id, other?: Id) => String(one || "") === String(other || "");

/** After an order has been placed: takes its products out of the cart. */
async function clearUp(extendedId: Id | undefined, ordered: Quantities) {
  // The cart is either for a new order or for additions to a placed one. Switching between them empties it, so if the
  // member has done that since, the cart no longer holds what was ordered.
  const { order } = state().MyOnlineShoppingsApModeReducer;
  if (isSameOrder(extendedId, order?.order.orderId)) await removeOrderedItems(ordered);
  forgetOrders();
}

/** Ends an earlier payment whose order was found: takes its products out of the cart, as after any other payment. */
export async function finishWithFoundOrder(placed: OrderDetailEntity): Promise<CheckoutResult> {
  const { id, parentId } = placed.order;
  const extended = parentId ? await patiently(asUserGetOrderById(parentId)) : undefined;
  await clearUp(parentId, quantitiesOfOrder(placed));
  return { ApMode: extended?._orderDetailResponseTemp, buyData: buyDataOf(id, placed.delivery) };
}

/**
 * Places an order with what the cart holds, and ends when it is paid. Rejects with what is missing ("FALTA_…"), with
 * the store's refusal, with the reason why it is not paid, or with "ORDER_UNKNOWN" when it may or may not have been
 * placed.
 */
export async function checkout(sendBillData: boolean): Promise<CheckoutResult> {
  leaveBreadcrumb("Pago comienzo checkout");
  // Read once, as the summary forgets them if the member closes it meanwhile.
  const choices = readChoices();
  const wanted = quantitiesOfCart(choices.cart);
  const earlier = await unlessMemberLeaves(findUnfinishedOrder());
  const extendedId = choices.orderDetails?.order.orderId;
  // If both have a product in common, the member hears of that order before buying anything twice. Otherwise this is a
  // new purchase, and so are more of the same products for a placed order.
  if (
    earlier &&
    isSameOrder(earlier.order.parentId, extendedId) &&
    Object.keys(quantitiesOfOrder(earlier)).some((id) => wanted[id])
  ) {
    return finishWithFoundOrder(earlier);
  }

  leaveBreadcrumb("Pago actualizar carrito");
  await sendAllEdits();
  const [earlierOrders, latest] = await unlessMemberLeaves(
    Promise.all([patiently(loadEarlierOrders()), refreshShoppingCart()]),
  );
  leaveBreadcrumb("Pago actualizar carrito finaniza");
  const ordered = quantitiesOfCart(latest);
  // Another device may have ordered it all meanwhile.
  if (!Object.keys(ordered).length) throw ORDER_UNKNOWN;

  const send = prepareOrder(choices, sendBillData);
  const note = await noteCheckout(ordered, earlierOrders);
  // If the member logs out meanwhile, the next one's cart stays as it is. The note waits for the member's return.
  const buyData = await unlessMemberLeaves(placeOrder(choices, send, note));
  logPurchase(choices, buyData.id);
  await clearUp(extendedId, ordered);
  return { buyData, ApMode: choices.orderDetails };
}
