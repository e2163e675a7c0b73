import { createBackend } from "../../createBackend.ts";
import { type StoreSession, storeSession } from "../../testing/storeSession.ts";
import { slotById, slotState } from "../../world/delivery.ts";
import { pricePurchase } from "../../world/pricing.ts";
import { isSoldOut, productByCode, promotionsOf } from "../../world/shop.ts";
import { ownProduct, type ShopPromotion, shopProducts, shopPromotions } from "../../world/shopData.ts";

const backend = createBackend();
beforeEach(backend.reset);

const CART = "shippingMethod=D&modeAp=false&loadCoupons=true";
const [OK_URL, FAIL_URL] = ["http://localhost/payment/ok", "http://localhost/payment/ko"];

const fill = ({ call }: StoreSession, quantity = 4) =>
  call("POST", `/V2.0/shopping/cart/products?${CART}`, [
    { id: ownProduct("Café molido natural").id, quantity, remarks: "" },
    { id: ownProduct("Jamón cocido extra en lonchas").id, quantity, remarks: "" },
    { id: ownProduct("Salmón ahumado en lonchas").id, quantity, remarks: "" },
  ]);

/** A slot of zone 323 with room, or with just one place left, whose orders can still be cancelled. */
async function findSlot({ call }: StoreSession, isLastPlace = false) {
  const [from, to] = [2, 25].map((days) => new Date(Date.now() + days * 86_400_000).toISOString());
  const { body } = await call("GET", `/V1.0/shipping/area/1323/timezone?dateFrom=${from}&dateTo=${to}`);
  const slots: { id: string; status: string }[] = body.flatMap((day: { slots: object[] }) => day.slots);
  const isLast = (id: string) => {
    const taken = { ...backend.world.delivery, ordersInSlot: { [id]: 1 } };
    const slot = slotById(id);
    return slot && slotState(taken, slot) === "full";
  };
  return slots.find(({ id, status }) => status === "AVAILABLE" && isLast(id) === isLastPlace)?.id as string;
}

async function checkOut(session: StoreSession, timeSlotId: string, card: object = { saveCard: true }) {
  const { body: user } = await session.call("GET", `/V1.0/user/${session.userId}`);
  const [address] = user.deliveryAddresses;
  const { body: cart } = await session.call("GET", `/V2.0/shopping/cart?${CART}`);
  return session.call("POST", "/V1.0/order/process/checkout", {
    shippingMethod: "D",
    paymentOrder: {
      amount: cart.summary.totals.totalOrderAmountToPay,
      urlPaymentOk: OK_URL,
      urlPaymentKo: FAIL_URL,
      shopperUserName: user.userName,
      paymentMethodType: 1,
      paymentMethodOptions: card,
    },
    allowReplacement: 1,
    userDeliveryAddressId: address.id,
    shippingZoneId: address.shippingAreas[0].shippingZoneId,
    timeSlotId,
    loadCoupons: true,
  });
}

/** Presses a button on the bank's page. */
async function answerBank(checkout: Awaited<ReturnType<typeof checkOut>>, answer: "pay" | "refuse") {
  const { formAction, formBody } = checkout.body.orderPayment.paymentMethodResponse.redirect;
  const post = (address: string, fields: Record<string, string>) =>
    backend.fetch(address, {
      method: "POST",
      headers: { "Content-Type": "application/x-www-form-urlencoded" },
      body: new URLSearchParams(fields).toString(),
    });
  expect((await post(formAction, formBody)).status).toBe(200);
  const card = { number: "5402 1600 0412 5590", expiry: "11/31" };
  return (await post(`${formAction}/end`, { ...formBody, ...card, answer })).headers.get("Location");
}

describe("offers", () => {
  const buy = ({ products }: ShopPromotion, quantity: number) =>
    pricePurchase(products.flatMap((code) => productByCode(code) ?? []).map((product) => ({ product, quantity })));
  const alone = (way: ShopPromotion["way"]) =>
    shopPromotions.find(
      (promotion) =>
        promotion.way === way &&
        promotion.products.every((code) => promotionsOf({ code }).length === 1) &&
        (way === "bundle" || promotion.products.length === 1),
    ) as ShopPromotion;

  it.each([
    ["second", 3, (price: number) => 2.5 * price],
    ["three", 7, (price: number) => 5 * price],
  ] as const)("%s: a pack's units cost less, those beside it do not", (way, quantity, paid) => {
    const offer = alone(way);
    const price = productByCode(offer.products[0])?.price ?? 0;
    expect(buy(offer, quantity).products).toBeCloseTo(paid(price), 1);
  });

  it("a bundle lowers the price once it is whole", () => {
    const offer = alone("bundle");
    const { lines, products, ...whole } = buy(offer, 1);
    const full = lines.reduce((sum, { price }) => sum + price, 0);
    expect(full - products).toBeCloseTo(offer.amount ?? 0);
    expect(whole.subtotal).toBe(products);
    expect(buy({ ...offer, products: offer.products.slice(1) }, 1).lines.flatMap(({ offers }) => offers)).toEqual([]);
  });
});

describe("a cart", () => {
  it("adds up, with the member's coupons, a discount on the purchase and a voucher", async () => {
    const session = await storeSession(backend, "12345678Z");
    await fill(session);
    const { body: all } = await session.call("GET", "/V2.0/user/coupons?forceUpdate=true");
    const voucher = all.coupons.find(({ groupType }: { groupType: string }) => groupType === "CR");
    const { body: code } = await session.call("GET", "/V1.0/user/coupons/promotionalcode/HORTA5");
    await session.call("POST", `/V2.0/shopping/cart/coupon?${CART}`, [{ id: code.couponId }]);
    const { body: cart } = await session.call("POST", `/V2.0/shopping/cart/coupon?${CART}`, [{ id: voucher.id }]);

    const { products, summary } = cart.productsData;
    const inLines = products.reduce(
      (sum: number, line: { prices: { finalPriceWithOffers: number } }) => sum + line.prices.finalPriceWithOffers,
      0,
    );
    const { totalWithOffers } = summary.totals.totalsWithProductPromotions;
    const { totalWithPromotions } = summary.totals.totalsWithTotalPromotions;
    const { instantDiscount } = summary.discounts.totalDiscounts.couponDiscounts.totals;
    const { totalInstantDiscount } = cart.summary.discounts.totals;
    expect(totalWithOffers).toBeCloseTo(inLines);
    expect(totalWithPromotions).toBeCloseTo(totalWithOffers - instantDiscount);
    expect(totalInstantDiscount).toBe(voucher.promotion.priceData.promotionImport);
    expect(cart.summary.totals.totalOrderAmountToPay).toBeCloseTo(
      totalWithPromotions + cart.otherItems.expenses.deliveryCosts - totalInstantDiscount,
    );
    expect(cart.appliedPromotions.map(({ couponId }: { couponId?: number }) => couponId)).toEqual(
      expect.arrayContaining([voucher.id, code.couponId]),
    );
  });

  it("refuses a discount whose minimum purchase it does not reach", async () => {
    const session = await storeSession(backend, "12345678Z");
    await fill(session, 1);
    const { body: code } = await session.call("GET", "/V1.0/user/coupons/promotionalcode/HOLA10");
    const { body: cart } = await session.call("POST", `/V2.0/shopping/cart/coupon?${CART}`, [{ id: code.couponId }]);
    expect(cart.unappliedCoupons).toEqual([{ couponId: code.couponId, errorCode: "minImport.failed" }]);
    expect(cart.productsData.products).toHaveLength(3);
  });

  it("refuses a second voucher when the first has paid for everything", async () => {
    const session = await storeSession(backend, "12345678Z");
    await fill(session, 1);
    const { body: all } = await session.call("GET", "/V2.0/user/coupons?forceUpdate=true");
    const vouchers = all.coupons.filter(({ groupType }: { groupType: string }) => groupType === "CR");
    const [first, second] = await Promise.all(
      vouchers.map(({ id }: { id: number }) => session.call("POST", `/V2.0/shopping/cart/coupon?${CART}`, [{ id }])),
    );
    expect(first.body.unappliedCoupons).toEqual([]);
    expect(second.body.unappliedCoupons).toEqual([{ couponId: vouchers[1].id, errorCode: "notApplicable.failed" }]);
  });

  it("reports once what cannot be delivered to the zone, apart from what is sold out", async () => {
    const session = await storeSession(backend, "12345678Z", "356");
    const far = shopProducts.find(({ notDeliveredTo }) => notDeliveredTo?.includes(356));
    const gone = shopProducts.find(isSoldOut);
    const lines = [far, gone].map((product) => ({ id: product?.id, quantity: 1, remarks: "" }));
    const ids = (list: { id: number }[]) => list.map(({ id }) => id);

    const { body: added } = await session.call("POST", `/V2.0/shopping/cart/products?${CART}`, lines);
    expect(ids(added.productsData.unavailableLines)).toEqual([far?.id]);
    const { body: later } = await session.call("GET", `/V2.0/shopping/cart?${CART}`);
    expect(later.productsData).toMatchObject({ products: [], unavailableLines: [] });
    expect(ids(later.productsData.notPurchasable)).toEqual([gone?.id]);
  });
});

it("the schedule begins with a day that has a free slot, also in the evening", async () => {
  const wednesday = new Date(2027, 2, 10, 18, 30);
  jest.useFakeTimers({ now: wednesday, advanceTimers: true });
  const { call } = await storeSession(backend, "12345678Z");
  const [from, to] = [0, 7].map((days) => new Date(wednesday.getTime() + days * 86_400_000).toISOString());
  const { body } = await call("GET", `/V1.0/shipping/area/1323/timezone?dateFrom=${from}&dateTo=${to}`);
  jest.useRealTimers();
  expect(body[0].day).toBe("2027-03-11T00:00:00.000Z");
  expect(body[0].slots).toContainEqual(expect.objectContaining({ status: "AVAILABLE" }));
});

describe("an order", () => {
  it("is first in the list once it is paid on the bank's page, and has used up its voucher and booking", async () => {
    const session = await storeSession(backend, "12345678Z");
    await fill(session);
    const { body: before } = await session.call("GET", "/V2.0/user/coupons?forceUpdate=true");
    const voucher = before.coupons.find(({ groupType }: { groupType: string }) => groupType === "CR");
    await session.call("POST", `/V2.0/shopping/cart/coupon?${CART}`, [{ id: voucher.id }]);
    const slotId = await findSlot(session);
    await session.call("PUT", `/V1.0/user/${session.userId}/booking`, { slotId });

    const checkout = await checkOut(session, slotId);
    expect(checkout.body.orderPayment.paymentStatus).toBe("PENDING");
    expect(await answerBank(checkout, "pay")).toBe(OK_URL);

    const { body: list } = await session.call("GET", "/V1.0/user/orders?orderStatus=10");
    expect(list.orders[0].order).toMatchObject({ orderId: checkout.body.orderId, orderStateId: "ACCEPTED" });
    const { body: order } = await session.call("GET", `/V1.0/user/orders/${checkout.body.orderId}`);
    const [coffee] = order.productDetail.productCategories[0].products;
    expect(coffee.product.productCoupons).toMatchObject([{ amount: 1 }]);
    const { body: after } = await session.call("GET", "/V2.0/user/coupons?forceUpdate=true");
    expect(after.coupons.some(({ id }: { id: number }) => id === voucher.id)).toBe(false);
    const [number] = voucher.code.split("#");
    const inClub = backend.world.vouchers[session.userId].vouchers.find(({ code }) => code === number);
    expect(inClub?.redeemedOn).toBeTruthy();
    expect((await session.call("GET", `/V1.0/user/${session.userId}/booking`)).body).toBeNull();
    expect((await session.call("GET", "/V1.0/user/cards")).body).toHaveLength(3);
  });

  it("says why the bank refused, and leaves the member's coupons unused", async () => {
    const session = await storeSession(backend, "12345678Z");
    await fill(session);
    const { body: before } = await session.call("GET", "/V2.0/user/coupons?forceUpdate=true");
    const checkout = await checkOut(session, await findSlot(session));
    expect(await answerBank(checkout, "refuse")).toBe(FAIL_URL);
    const { body } = await session.call("GET", `/V1.0/user/orders/${checkout.body.orderId}`);
    expect(body.order).toMatchObject({
      orderStateId: "PAYMENT_DECLINED",
      reasonStatus: expect.stringMatching(/banco/),
    });
    expect((await session.call("GET", "/V2.0/user/coupons?forceUpdate=true")).body).toEqual(before);
  });

  it("takes the last place of a slot, and gives it back when cancelled", async () => {
    const [empar, vicent] = [await storeSession(backend, "12345678Z"), await storeSession(backend, "45678901G")];
    for (const session of [empar, vicent]) await fill(session);
    const slotId = await findSlot(empar, true);
    const { body } = await checkOut(empar, slotId, { saveCard: false, cardRef: 7301 });
    expect(body.orderPayment.paymentStatus).toBe("ACCEPTED");
    expect(await checkOut(vicent, slotId)).toMatchObject({
      status: 409,
      body: { meta: { code: 409, errorType: "TIME_SLOT_69" } },
    });
    await empar.call("DELETE", `/V1.0/user/orders/${body.orderId}`);
    expect((await checkOut(vicent, slotId)).status).toBe(200);
  });

  it("that was abandoned on the bank's page leaves the slot's last place to the next attempt", async () => {
    const session = await storeSession(backend, "12345678Z");
    await fill(session);
    const slotId = await findSlot(session, true);
    const left = await checkOut(session, slotId);
    expect((await checkOut(session, slotId)).status).toBe(200);
    const { body } = await session.call("GET", `/V1.0/user/orders/${left.body.orderId}`);
    expect(body.order.orderStateId).toBe("PAYMENT_DECLINED");
  });

  it("can be moved to a later slot once", async () => {
    const { call } = await storeSession(backend, "12345678Z");
    const { body: list } = await call("GET", "/V1.0/user/orders?orderStatus=10");
    const path = `/V1.0/user/orders/${list.orders[0].order.orderId}`;
    const { body: info } = await call("GET", `${path}/timeslot/modify`);
    const from = new Date(Date.parse(info.delivery.date) + 3_600_000).toISOString();
    const to = new Date(Date.parse(info.orderDate) + info.maxDeliveryDays * 86_400_000).toISOString();
    const { body: days } = await call(
      "GET",
      `/V1.0/shipping/area/${info.shippingZoneId}/timezone?dateFrom=${from}&dateTo=${to}`,
    );
    const slots: { id: string; hour: string; status: string }[] = days.flatMap((day: { slots: object[] }) => day.slots);
    const slot = slots.find(({ status }) => status === "AVAILABLE");
    expect((await call("POST", `${path}/timeslot/modify`, { rangeId: slot?.id })).status).toBe(200);
    const { delivery } = (await call("GET", path)).body;
    expect(`${delivery.initialRangeHour} - ${delivery.endRangeHour}`).toBe(slot?.hour);
    expect((await call("GET", `${path}/timeslot/modify`)).body.meta.errorType).toBe("64");
  });
});
