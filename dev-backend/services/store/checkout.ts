/*
 * Turns a member's cart into an order and starts its payment, and manages the stored cards. There
 * are two checkouts: one takes an address and a delivery slot, the other adds products to an order
 * placed before and takes the delivery from it. Both first call endLeftPayments, then check their
 * own fields, and hand a Delivery to the shared pay step. That step checks the rest and places the
 * order, which is either accepted at once or left pending with a form for the bank's page.
 */
import type { Hono } from "hono";
import type { BackendContext } from "../../context.ts";
import { ownCardOf } from "../../world/carts.ts";
import { placeOf, slotById, slotState } from "../../world/delivery.ts";
import { type Order, refusalToChange } from "../../world/orders.ts";
import { toCents } from "../../world/pricing.ts";
import { productById } from "../../world/shop.ts";
import { documentKey } from "../../world/storeCoupons.ts";
import { readBody } from "../readBody.ts";
import { purchaseOf } from "./cart.ts";
import { AP_MODE } from "./config.ts";
import { acceptOrder, type Delivery, endLeftPayments, placeOrder } from "./placeOrder.ts";
import { memberOf, need, notFound, type StoreContext, type StoreEnv, StoreRefusal } from "./protocol.ts";
import { slotIsFull } from "./schedule.ts";

/**
 * The address and slot are read only by the ordinary checkout, and parentOrderId only by
 * checkoutAP. The types describe what is expected, so the values are still checked at run time.
 */
type CheckoutBody = {
  shippingMethod: string;
  paymentOrder: {
    amount: number;
    urlPaymentOk: string;
    urlPaymentKo: string;
    shopperUserName: string;
    paymentMethodType: number;
    paymentMethodOptions: { payType?: string; saveCard: boolean; cardRef?: number };
  };
  allowReplacement: number;
  userDeliveryAddressId: number;
  timeSlotId: string;
  shippingZoneId: number;
  parentOrderId: number;
  loadCoupons: boolean;
};

const PAY_TYPES = ["0099", "0001", "0000"];

/**
 * Builds a new refusal for each throw. The same one answers an address outside the zones, a zone
 * other than the one sent, and a slot of another zone.
 */
const zoneIsGone = () => new StoreRefusal(409, "The zone is not delivered to", "SHIPPING_ZONE", ["NOT_AVAILABLE"]);

export function checkoutRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  const cardsOf = (c: StoreContext) => ctx.world.carts[memberOf(c).id].cards;

  /** Checks the fields that both kinds of checkout have, and starts the payment. */
  const pay = (c: StoreContext, body: Partial<CheckoutBody>, delivery: Delivery) => {
    const member = memberOf(c);
    const { paymentOrder } = body;
    // All checks come before placeOrder, so a refused request leaves no order behind.
    need(body.shippingMethod === "D" && body.loadCoupons === true, 'shippingMethod must be "D" and loadCoupons true');
    need(body.allowReplacement === 0 || body.allowReplacement === 1, "allowReplacement must be 0 or 1");
    need(paymentOrder && typeof paymentOrder.amount === "number", "paymentOrder.amount must be a number");
    need(paymentOrder.shopperUserName === documentKey(member), "paymentOrder.shopperUserName is not the member's");
    const {
      urlPaymentOk: okUrl,
      urlPaymentKo: failUrl,
      paymentMethodType,
      paymentMethodOptions: options,
    } = paymentOrder;
    need(okUrl && failUrl, "urlPaymentOk and urlPaymentKo are needed");
    // These are the two ids that the "/V1.0/payment/method" route offers.
    need(paymentMethodType === 1 || paymentMethodType === 4, "paymentMethodType must be 1 or 4");
    need(typeof options?.saveCard === "boolean", "paymentMethodOptions.saveCard must be true or false");
    const { payType, cardRef, saveCard } = options;
    need(!payType || PAY_TYPES.includes(payType), `payType must be one of ${PAY_TYPES}`);
    // The card must belong to the member and to the chosen method, so a card stored for method 1
    // is not found when paying with method 4. Without a cardRef no stored card is looked for.
    const card = cardRef && cardsOf(c).find(({ id, method }) => id === cardRef && method === paymentMethodType);
    if (cardRef && !card) throw notFound("stored card of that id for this payment method");
    if (!ctx.world.carts[member.id].lines.length) throw new StoreRefusal(409, "The cart is empty", "CART_EMPTY");
    // The member never pays another amount than the one shown.
    const { toPay } = purchaseOf(ctx, member, { hasDelivery: !delivery.parentId });
    // The amount sent goes through toCents first, so that fractions of a floating-point number
    // cannot make equal prices differ.
    if (toCents(paymentOrder.amount) !== toPay)
      throw new StoreRefusal(409, "The purchase costs something else now", "AMOUNT_CHANGED");

    const order = placeOrder(ctx, member, delivery, { okUrl, failUrl, savesCard: saveCard });
    // Stored cards, and the chain's own, need no page of the bank.
    if (card || paymentMethodType === 4) {
      // The member's own card is passed only when method 4 is used without a stored card.
      acceptOrder(ctx, order, card ? undefined : ownCardOf(member));
      return c.json({ orderId: order.id, orderPayment: { paymentStatus: "ACCEPTED" } });
    }
    // The order exists already, but waits for the bank. The form carries its id and payment key.
    return c.json({
      orderId: order.id,
      orderPayment: {
        paymentStatus: "PENDING",
        paymentMethodResponse: { redirect: gatewayForm(ctx, order, c.get("caller").language) },
      },
    });
  };

  app.post("/V1.0/order/process/checkout", async (c) => {
    const body = await readBody<CheckoutBody>(c);
    const member = memberOf(c);
    // Comes before the slot and the cart are looked at, so that both are judged as this call
    // leaves them.
    endLeftPayments(ctx, member);
    const { delivery } = ctx.world;
    const address = delivery.addresses[member.id]?.find(({ id }) => id === body.userDeliveryAddressId);
    if (!address) throw notFound("address of that id");
    // The zone is worked out from the address's postcode, and the one sent must agree with it. A
    // client that still shows another zone is refused.
    const zone = placeOf(address.zipCode)?.zone;
    if (!zone || zone.shippingZoneId !== body.shippingZoneId) throw zoneIsGone();
    const slot = typeof body.timeSlotId === "string" && slotById(body.timeSlotId);
    if (!slot) throw notFound("slot of that id");
    // Slot ids begin with the id of their zone. The hyphen matters: without it, zone "1" would
    // also match a slot of zone "12".
    if (!slot.id.startsWith(`${zone.id}-`)) throw zoneIsGone();
    if (slotState(delivery, slot, member.id) !== "free") throw slotIsFull();
    return pay(c, body, {
      zone,
      address,
      deliveryAt: slot.startsAt.toISOString(),
      startHour: slot.startHour,
      endHour: slot.endHour,
    });
  });

  app.post("/V1.0/order/process/checkoutAP", async (c) => {
    const body = await readBody<CheckoutBody>(c);
    const member = memberOf(c);
    endLeftPayments(ctx, member);
    // Another member's order is answered like one that does not exist.
    const parent = ctx.world.orders.list.find(
      ({ id, memberId }) => id === body.parentOrderId && memberId === member.id,
    );
    if (!parent) throw notFound("placed order of that id");
    // An order takes one addition only: if it has an additionalId, the code is "64". Otherwise
    // refusalToChange decides, and its result is passed on as the code.
    const refusal = parent.additionalId ? "64" : refusalToChange(parent);
    if (refusal) throw new StoreRefusal(409, "The order takes no more products", refusal);
    if (parent.zone.shippingZoneId !== body.shippingZoneId) throw zoneIsGone();
    const { lines } = ctx.world.carts[member.id];
    // Counts different products, not pieces: 20 lines pass and 21 are refused.
    if (lines.length > AP_MODE.linesLimit) throw new StoreRefusal(409, "Too many products", "AP_MODE_CART_60");
    const isTooMuch = lines.some(({ productId, quantity }) => {
      const step = productById(productId)?.step ?? 1;
      // Compared in whole hundredths to avoid rounding errors. With a step of 0.25 the limit is 10
      // × 25 = 250, so a quantity of 2.5 passes and 2.75 does not.
      return Math.round(quantity * 100) > AP_MODE.intervalsLimit * Math.round(step * 100);
    });
    if (isTooMuch) throw new StoreRefusal(409, "Too much of a product", "AP_MODE_CART_61");
    const { zone, address, deliveryAt, startHour, endHour } = parent;
    // Zone, address and hours are copied from the parent, so the addition arrives with it. The
    // parentId tells pay to leave out the delivery.
    return pay(c, body, { zone, address, deliveryAt, startHour, endHour, parentId: parent.id });
  });

  app.get("/V1.0/payment/method", (c) =>
    c.json([
      { id: 1, type: "REDSYS_CARD", storageCardEnabled: true },
      { id: 4, type: "RUVIZI_VISA_CARD", storageCardEnabled: true },
    ]),
  );

  app.get("/V1.0/user/cards", (c) => c.json(cardsOf(c)));

  app.delete("/V1.0/user/cards/:id", (c) => {
    const cards = cardsOf(c);
    const place = cards.findIndex(({ id }) => String(id) === c.req.param("id"));
    if (place < 0) throw notFound("stored card of that id");
    // cardsOf returns the member's own array and not a copy, so removing the entry here changes
    // the stored cards.
    cards.splice(place, 1);
    return c.json({});
  });
}

/** The form with which the app's web view opens the bank's page. */
const gatewayForm = ({ baseUrl }: BackendContext, { id, purchase, payment }: Order, language: string) => ({
  formAction: `${baseUrl}/payment/card`,
  formBody: {
    order: String(id),
    key: payment?.key ?? "",
    amount: purchase.toPay.toFixed(2),
    currency: "EUR",
    language,
  },
});
