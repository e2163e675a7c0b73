import dayjs from "dayjs";
import type { Hono } from "hono";
import type { BackendContext } from "../../context.ts";
import { pictureUrl } from "../../pictures.ts";
import { slotById, slotState } from "../../world/delivery.ts";
import { type Order, type OrderState, refusalToChange } from "../../world/orders.ts";
import { type AppliedDiscount, toCents } from "../../world/pricing.ts";
import { brandName, departmentOf, isSoldOut, promotionsOf } from "../../world/shop.ts";
import { storeCouponsOf } from "../../world/storeCoupons.ts";
import { readBody } from "../readBody.ts";
import { leaveSlot } from "./placeOrder.ts";
import { cardText, promotionAnswers } from "./productAnswer.ts";
import { memberOf, need, notFound, queryOf, type StoreContext, type StoreEnv, StoreRefusal } from "./protocol.ts";
import { slotIsFull } from "./schedule.ts";

const PAGE = 10;
const STATES: Record<string, OrderState> = {
  "10": "ACCEPTED",
  "20": "OUTSTANDING",
  "30": "CANCELED",
  "40": "PAYMENT_DECLINED",
};

/** A delivery can be moved up to this many days after the day of the order. */
const MOST_DELIVERY_DAYS = 14;

const deliveryAnswer = ({ deliveryAt, startHour, endHour, address }: Order) => {
  const { id, countryCode, ...rest } = address;
  return { date: deliveryAt, deliveryMethod: "D", initialRangeHour: startHour, endRangeHour: endHour, address: rest };
};

const orderAnswer = (order: Order) => ({
  order: {
    orderId: order.id,
    parentOrderId: order.parentId,
    additionalOrderId: order.additionalId,
    date: order.placedAt,
    amount: order.purchase.toPay,
    shippingZoneId: order.zone.shippingZoneId,
    zoneId: order.zone.id,
    orderStateId: order.state,
    editEnabled: !refusalToChange(order),
  },
  delivery: deliveryAnswer(order),
  deliveries: [],
});

export function orderRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  const path = "/V1.0/user/orders";
  const ordersOf = (c: StoreContext) => {
    const { id } = memberOf(c);
    return ctx.world.orders.list.filter(({ memberId }) => memberId === id);
  };
  const orderOf = (c: StoreContext) => {
    const order = ordersOf(c).find(({ id }) => String(id) === c.req.param("id"));
    if (!order) throw notFound("order of that id");
    return order;
  };

  app.get(path, (c) => {
    const state = STATES[queryOf(c, "orderStatus") ?? ""];
    need(state, `orderStatus must be one of ${Object.keys(STATES)}`);
    const [offset, limit] = [Number(queryOf(c, "offset") ?? 0), Number(queryOf(c, "limit") ?? PAGE)];
    need(offset >= 0 && limit > 0, "offset and limit must be numbers");
    const from = queryOf(c, "dateFromDelivery") ?? "";
    const found = ordersOf(c).filter((order) => order.state === state && order.deliveryAt >= from);
    const orders = found.slice(offset, offset + limit).map(orderAnswer);
    return c.json({ orders, hasMore: offset + orders.length < found.length, totalCount: found.length });
  });

  app.get(`${path}/:id`, (c) => {
    const order = orderOf(c);
    const { language } = c.get("caller");
    const answers = promotionAnswers(ctx, language);
    const coupons = storeCouponsOf(ctx.world, memberOf(c), { withUsed: true });
    const { lines, products, couponDiscount, vouchers, delivery, deliveryDiscount, toPay } = order.purchase;
    const departments = [...new Set(lines.map(({ product }) => departmentOf(product)))];
    /** A line shows the amount that was saved, not the promotion's percentage. */
    const saved = (discounts: AppliedDiscount[], id: number) => {
      const own = discounts.filter((discount) => discount.id === id);
      return { discount: undefined, amount: toCents(own.reduce((sum, one) => sum + (one.instant || one.deferred), 0)) };
    };
    const lineAnswer = ({ product, quantity, finalPrice, ...applied }: (typeof lines)[number]) => ({
      remarks: order.remarks[product.id],
      quantity,
      product: {
        productId: product.id,
        availability: !isSoldOut(product),
        productType: product.type,
        productData: {
          brand: brandName(product.brand) ?? "",
          largeDescription: cardText(product, language),
          imageURL: pictureUrl(ctx, product.pictures[0]),
        },
        priceData: {
          finalPriceWithPromotions: toCents(
            finalPrice - applied.coupons.reduce((sum, { instant }) => sum + instant, 0),
          ),
        },
        catalogData: { minimumUnit: product.min, maximumUnit: product.max, intervalUnit: product.step },
        productOffers: promotionsOf(product)
          .filter((offer) => applied.offers.some(({ id }) => id === offer.id))
          .map((offer) => ({ ...answers.offer(offer), ...saved(applied.offers, offer.id) })),
        productCoupons: coupons
          .filter((coupon) => applied.coupons.some(({ id }) => id === coupon.id))
          .map((coupon) => ({ ...answers.coupon(coupon), ...saved(applied.coupons, coupon.id) })),
      },
    });
    const { additionalOrderId, amount, editEnabled, ...head } = orderAnswer(order).order;
    return c.json({
      order: { ...head, reasonStatus: order.reason?.[language] ?? "" },
      delivery: deliveryAnswer(order),
      productDetail: {
        totalProducts: lines.length,
        productCategories: departments.map((department, place) => ({
          order: place,
          id: department.id,
          name: department[language],
          products: lines.filter(({ product }) => departmentOf(product) === department).map(lineAnswer),
        })),
      },
      summary: {
        amount: products,
        discount: toCents(couponDiscount + vouchers),
        deliveryExpenses: toCents(delivery - deliveryDiscount),
        totalPay: toPay,
      },
    });
  });

  const refuseWith = (errorType: string | undefined) => {
    if (errorType) throw new StoreRefusal(409, "The order cannot be changed", errorType);
  };
  const refusalToMove = (order: Order) => refusalToChange(order) ?? (order.isMoved ? "64" : undefined);

  app.get(`${path}/:id/timeslot/modify`, (c) => {
    const order = orderOf(c);
    refuseWith(refusalToMove(order));
    return c.json({
      delivery: { date: order.deliveryAt },
      orderDate: order.placedAt,
      maxDeliveryDays: MOST_DELIVERY_DAYS,
      shippingZoneId: order.zone.shippingZoneId,
      zoneId: order.zone.id,
    });
  });

  app.post(`${path}/:id/timeslot/modify`, async (c) => {
    const order = orderOf(c);
    refuseWith(refusalToMove(order));
    const { rangeId } = await readBody<{ rangeId: unknown }>(c);
    const slot = typeof rangeId === "string" ? slotById(rangeId) : undefined;
    if (!slot?.id.startsWith(`${order.zone.id}-`)) throw notFound("slot of that id in the order's zone");
    const lastDay = dayjs(order.placedAt).endOf("day").add(MOST_DELIVERY_DAYS, "day");
    need(slot.startsAt.isAfter(order.deliveryAt) && slot.startsAt.isBefore(lastDay), "The slot must be a later one");
    if (slotState(ctx.world.delivery, slot, order.memberId) !== "free") throw slotIsFull();
    leaveSlot(ctx, order);
    const { ordersInSlot } = ctx.world.delivery;
    ordersInSlot[slot.id] = (ordersInSlot[slot.id] ?? 0) + 1;
    const moved = { deliveryAt: slot.startsAt.toISOString(), startHour: slot.startHour, endHour: slot.endHour };
    // Products added later are delivered together with the order, so they move along.
    for (const one of ordersOf(c).filter(({ id }) => id === order.id || id === order.additionalId))
      Object.assign(one, moved);
    order.isMoved = true;
    return c.json({});
  });

  app.get(`${path}/:id/add`, (c) => {
    const order = orderOf(c);
    refuseWith(refusalToChange(order) ?? (order.additionalId ? "64" : undefined));
    return c.json({});
  });

  app.get(`${path}/:id/cancel`, (c) => {
    refuseWith(refusalToChange(orderOf(c)));
    return c.json({});
  });

  app.delete(`${path}/:id`, (c) => {
    const order = orderOf(c);
    refuseWith(refusalToChange(order));
    leaveSlot(ctx, order);
    for (const one of ordersOf(c).filter(({ id }) => id === order.id || id === order.additionalId))
      one.state = "CANCELED";
    return c.json({});
  });
}
