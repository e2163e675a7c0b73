import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EmpathyQueryAnalytics } from "#/core/analytics/EmpathyQueryAnalytics";
import { type Dayjs, dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import { within } from "#/core/model/within";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { unlessMemberLeaves } from "#/core/state/session";
import { isForPlacedOrder } from "#/features/cart/api/cartQuery";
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
  findDespiteFailure,
  findUnfinishedOrder,
  forgetCheckout,
  loadEarlierOrders,
  type Note,
  needPayment,
  noteCheckout,
  noteOrder,
  ORDER_UNKNOWN,
} from "./unfinishedOrder";

export interface CheckoutResult {
  buyData: BuyData;
  /** The placed order to which the new one adds, if there is one. */
  ApMode?: MyShoppingOrderDetail;
}

const PATIENCE_MS = 5000;

/** Waits for what the order can do without: a slow store does not keep the member long from hearing of it. */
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

/** Reads what was chosen. */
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

/** Gives the call that places the order. */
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

/** Has the member pay on the bank's page. Rejects with the order's reason when it is not paid in the end. */
const payOnBankPage = (answer: TolCheckoutAnswer, note: Note) =>
  new Promise<void>((resolve, reject) => {
    navigate(EScreenConstants.BUY_SUMMARY_HTML_REQUEST_SCREEN, {
      httpToOpen: transformParametersToHtml(answer),
      onSuccess: resolve,
      onFail: (isStillOpen) =>
        needPayment(note).then(resolve, (reason) => {
          // The page may still lead to the end of the payment; otherwise the member leaves it, and this comes again.
          if (!isStillOpen) reject(reason);
        }),
    });
  });

async function pay(answer: TolCheckoutAnswer, note: Note) {
  const { paymentStatus, paymentMethodResponse } = answer.orderPayment;
  switch (paymentStatus) {
    case EPaymentStatus.ACCEPTED:
      leaveBreadcrumb("Pago ACCEPTED");
      return;
    case EPaymentStatus.PENDING:
      leaveBreadcrumb("Pago PENDING");
      // A form can also run a script, which a browser would take for a part of this app.
      if (!/^https?:/i.test(paymentMethodResponse?.redirect?.formAction ?? "")) throw undefined;
      return payOnBankPage(answer, note);
    case EPaymentStatus.DENIED:
      leaveBreadcrumb("Pago DENIED");
      await forgetCheckout(note);
      throw undefined;
    default:
      leaveBreadcrumb("Pago OTRO");
      return needPayment(note);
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

/** What the member is told of an order. */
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

/** The orders that are held lack the new one. */
const forgetOrders = () => AppStore.dispatch(MyOnlineShoppingsSliceActions.resetReducer());

/** Has the store place the order, and follows its payment to the end. */
async function placeOrder(choices: Choices, send: () => Promise<TolCheckoutAnswer>, note: Note): Promise<BuyData> {
  let answer: TolCheckoutAnswer;
  try {
    answer = await send();
  } catch (failure) {
    const { order, delivery } = await findDespiteFailure(failure, note);
    return buyDataOf(order.id, delivery);
  }
  const { orderId, orderPayment } = answer;
  // The bank's form, ready to be sent, belongs in no report.
  leaveBreadcrumb("Pago Checkout completo", { orderId, paymentStatus: orderPayment.paymentStatus });
  forgetOrders();
  const { delivery, address, cart, amount, paymentType } = choices;
  const products = cart.productsData?.products ?? [];
  AnalyticsUtils.logAddPaymentInfo({ value: amount, paymentType: paymentType.type ?? "", products });
  leaveBreadcrumb("Pago Comienza fase de pasarela de pago");
  await pay(answer, await noteOrder(note, orderId));
  return buyDataOf(orderId, delivery, address?.alias);
}

/** The order stands: the member hears of it at once, and the store clears up meanwhile. */
async function finishCheckout(isAddition: boolean, ordered: Quantities) {
  // What is added to a placed order has a cart of its own, which begins empty and ends with the adding.
  if (isAddition === isForPlacedOrder()) await removeOrderedItems(ordered);
  forgetOrders();
}

/** Takes an order for placed that was paid without the member hearing of it. */
export async function takeUpOrder(placed: OrderDetailEntity): Promise<CheckoutResult> {
  const { id, parentId } = placed.order;
  const extended = parentId ? await patiently(asUserGetOrderById(parentId)) : undefined;
  await finishCheckout(Boolean(parentId), quantitiesOfOrder(placed));
  return { ApMode: extended?._orderDetailResponseTemp, buyData: buyDataOf(id, placed.delivery) };
}

/**
 * Places an order with what the cart holds, and follows its payment to the end. Rejects with what is missing
 * ("FALTA_…"), the store's refusal, the reason why the payment failed, or "ORDER_UNKNOWN" while nobody can say whether
 * the order stands.
 */
export async function checkout(sendBillData: boolean): Promise<CheckoutResult> {
  leaveBreadcrumb("Pago comienzo checkout");
  // The summary can close, and forget them, while the order is being placed.
  const choices = readChoices();
  const wanted = quantitiesOfCart(choices.cart);
  const earlier = await unlessMemberLeaves(findUnfinishedOrder());
  // Nobody orders a part of it again without having heard of it. A new cart is still to be ordered.
  if (earlier && Object.keys(quantitiesOfOrder(earlier)).some((id) => wanted[id])) return takeUpOrder(earlier);

  leaveBreadcrumb("Pago actualizar carrito");
  await sendAllEdits();
  const [earlierOrders, latest] = await unlessMemberLeaves(
    Promise.all([patiently(loadEarlierOrders()), refreshShoppingCart()]),
  );
  leaveBreadcrumb("Pago actualizar carrito finaniza");
  const ordered = quantitiesOfCart(latest);
  // Another device has ordered it all meanwhile.
  if (!Object.keys(ordered).length) throw ORDER_UNKNOWN;

  const send = prepareOrder(choices, sendBillData);
  const note = await noteCheckout(ordered, earlierOrders);
  // Whoever comes after the member has a cart and orders of their own. The note waits for the member.
  const buyData = await unlessMemberLeaves(placeOrder(choices, send, note));
  logPurchase(choices, buyData.id);
  await finishCheckout(Boolean(choices.orderDetails), ordered);
  return { buyData, ApMode: choices.orderDetails };
}
