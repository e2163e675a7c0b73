import type { Hono } from "hono";
import type { BackendContext } from "../../context.ts";
import { drawingUrl, pictureUrl } from "../../pictures.ts";
import type { CartLine } from "../../world/carts.ts";
import type { Member } from "../../world/members.ts";
import { type AppliedDiscount, pricePurchase, toCents } from "../../world/pricing.ts";
import { brandName, departmentOf, isSoldOut, productById, promotionsOf } from "../../world/shop.ts";
import type { ShopProduct } from "../../world/shopData.ts";
import { storeCouponsOf } from "../../world/storeCoupons.ts";
import { readBody } from "../readBody.ts";
import { cardText, productWriter, promotionAnswers } from "./productAnswer.ts";
import { isQuantity, listOf, memberOf, need, notFound, queryOf, type StoreContext, type StoreEnv } from "./protocol.ts";

/** While products are added to a placed order, the cart belongs to that order, and delivery is not charged again. */
export const isForPlacedOrder = (c: StoreContext) => queryOf(c, "modeAp") === "true";

export const purchaseOf = ({ world }: BackendContext, member: Member, { hasDelivery }: { hasDelivery: boolean }) => {
  const { lines, coupons } = world.carts[member.id];
  const items = lines.map(({ productId, quantity }) => ({ product: productById(productId) as ShopProduct, quantity }));
  return pricePurchase(items, { discounts: storeCouponsOf(world, member), chosen: coupons, hasDelivery });
};

/** Removes products that are not delivered to the caller's zone. Only the answer to this call lists them. */
function takeOutUndeliverable(ctx: BackendContext, c: StoreContext) {
  const cart = ctx.world.carts[memberOf(c).id];
  const { zoneId } = c.get("caller");
  const isOut = ({ productId }: CartLine) => productById(productId)?.notDeliveredTo?.includes(zoneId);
  const out = cart.lines.filter(isOut);
  cart.lines = cart.lines.filter((line) => !isOut(line));
  return out.map(({ productId }) => productById(productId) as ShopProduct);
}

/** Adds up what each promotion saves on all lines. */
const sumUp = (applied: AppliedDiscount[]) =>
  [...new Set(applied.map(({ id }) => id))].map((id) => {
    const amounts = applied.filter((one) => one.id === id).map(({ instant, deferred }) => instant || deferred);
    return { id, discount: toCents(amounts.reduce((sum, amount) => sum + amount, 0)) };
  });

export function cartAnswer(ctx: BackendContext, c: StoreContext) {
  const member = memberOf(c);
  const { language } = c.get("caller");
  const unavailable = takeOutUndeliverable(ctx, c);
  const cart = ctx.world.carts[member.id];
  const purchase = purchaseOf(ctx, member, { hasDelivery: !isForPlacedOrder(c) });
  const coupons = storeCouponsOf(ctx.world, member);
  const write = productWriter(ctx, c);
  const answers = promotionAnswers(ctx, language);
  const inCart = purchase.lines.map(({ product }) => product);
  const departments = [...new Set(inCart.map(departmentOf))];
  const offers = [...new Set(inCart.flatMap(promotionsOf))];
  const offersApplied = sumUp(purchase.lines.flatMap((line) => line.offers));
  const couponsApplied = sumUp(purchase.lines.flatMap((line) => line.coupons));
  const deliveryCosts = toCents(purchase.delivery - purchase.deliveryDiscount);
  const brandOf = ({ brand }: ShopProduct) => ({ name: brandName(brand) ?? "" });

  return {
    productsData: {
      products: purchase.lines.map(({ product, quantity, price, finalPrice, ...applied }, index) => {
        const { remarks, searchTerm, positionList, visualizationList } = cart.lines[index];
        const written = write(product);
        return {
          product: {
            ...written,
            remarks,
            productData: { ...written.productData, searchTerm, positionList, visualizationList },
          },
          quantityData: { quantity },
          prices: { price, finalPriceWithOffers: finalPrice },
          appliedOffers: applied.offers.map(({ id, instant, deferred }) => ({
            offerId: id,
            instantAmount: instant,
            deferredAmount: deferred,
          })),
          appliedCoupons: applied.coupons.map(({ id, instant, deferred }) => ({
            couponId: id,
            instantAmount: instant,
            deferredAmount: deferred,
          })),
        };
      }),
      sorts: {
        category: departments.map((department, order) => ({
          id: department.id,
          name: department[language],
          iconUrl: department.icon ? drawingUrl(ctx, department.icon) : "",
          order,
          products: inCart.filter((product) => departmentOf(product) === department).map(({ id }) => id),
        })),
      },
      notPurchasable: cart.gone.map((id) => {
        const product = productById(id) as ShopProduct;
        return {
          id,
          code: product.code,
          name: product[language],
          description: cardText(product, language),
          imageURL: pictureUrl(ctx, product.pictures[0]),
          brand: brandOf(product),
        };
      }),
      unavailableLines: unavailable.map((product) => ({
        id: product.id,
        errorCode: "NOT_DELIVERED_TO_ZONE",
        productData: {
          imageUrl: pictureUrl(ctx, product.pictures[0]),
          largeDescription: cardText(product, language),
          brand: brandOf(product),
        },
      })),
      coupons: coupons
        .filter(({ products }) => products.some((product) => inCart.includes(product)))
        .map(answers.coupon),
      offers: offers.map(answers.offer),
      appliedCoupons: couponsApplied.map(({ id }) => ({ couponId: id })),
      appliedOffers: offersApplied.map(({ id }) => ({ offerId: id })),
      summary: {
        totals: {
          totalsWithProductPromotions: { totalWithOffers: purchase.products },
          totalsWithTotalPromotions: { totalWithPromotions: purchase.subtotal },
        },
        discounts: {
          totalDiscounts: {
            couponDiscounts: { totals: { instantDiscount: purchase.couponDiscount } },
            promotionDiscounts: { totals: { deferredDiscount: purchase.deferred } },
          },
        },
      },
    },
    summary: {
      totals: {
        totalOrderAmount: toCents(purchase.subtotal + deliveryCosts),
        totalOrderAmountToPay: purchase.toPay,
      },
      discounts: { totals: { totalInstantDiscount: purchase.vouchers } },
    },
    otherItems: {
      expenses: {
        deliveryOrPreparationsCostsWithoutPromotions: purchase.delivery,
        deliveryCosts,
      },
      summary: { discounts: { totals: { immediateDiscount: purchase.deliveryDiscount } } },
    },
    appliedPromotions: [
      ...purchase.chosen.map(({ discount, amount }) => ({ couponId: discount.id, discount: amount })),
      ...couponsApplied.map(({ id, discount }) => ({ couponId: id, discount })),
      ...offersApplied.map(({ id, discount }) => ({ offerId: id, discount })),
    ].map((applied) => ({
      ...applied,
      shortDescription:
        "offerId" in applied
          ? (offers.find(({ id }) => id === applied.offerId)?.[language] ?? "")
          : (coupons.find(({ id }) => id === applied.couponId)?.name[language] ?? ""),
    })),
  };
}

export function cartRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  const cartOf = (c: StoreContext) => ctx.world.carts[memberOf(c).id];
  const lineOf = (c: StoreContext) => {
    const line = cartOf(c).lines.find(({ productId }) => String(productId) === c.req.param("id"));
    if (!line) throw notFound("line of that product in the cart");
    return line;
  };
  const path = "/V2.0/shopping/cart";
  app.use(`${path}/*`, async (c, next) => {
    memberOf(c);
    await next();
  });

  app.get(path, (c) => c.json(cartAnswer(ctx, c)));

  app.post(`${path}/products`, async (c) => {
    const cart = cartOf(c);
    const added = (await listOf<CartLine & { id: number }>(c)).map(({ id = 0, quantity, remarks, ...found }) => {
      const product = productById(id);
      need(product, `There is no product ${id}`);
      need(isQuantity(quantity), "quantity must be a number above 0 with two decimals at most");
      need(typeof remarks === "string", "remarks must be a text");
      const { searchTerm, positionList, visualizationList } = found;
      return { product, line: { productId: id, quantity, remarks, searchTerm, positionList, visualizationList } };
    });
    for (const { product, line } of added) {
      const held = cart.lines.find(({ productId }) => productId === product.id);
      if (isSoldOut(product)) cart.gone = [...new Set([...cart.gone, product.id])];
      else if (held) {
        held.quantity = Math.min(product.max, Math.round((held.quantity + line.quantity) * 100) / 100);
        held.remarks = line.remarks || held.remarks;
      } else cart.lines.push({ ...line, quantity: Math.min(product.max, line.quantity) });
    }
    return c.json(cartAnswer(ctx, c));
  });

  app.put(`${path}/products/:id`, async (c) => {
    const { quantity, remarks } = await readBody<CartLine>(c);
    need(isQuantity(quantity), "quantity must be a number above 0 with two decimals at most");
    need(typeof remarks === "string", "remarks must be a text");
    const line = lineOf(c);
    const most = productById(line.productId)?.max ?? quantity;
    Object.assign(line, { quantity: Math.min(most, quantity), remarks });
    return c.json({});
  });

  app.delete(`${path}/products/:id`, (c) => {
    const line = lineOf(c);
    const cart = cartOf(c);
    cart.lines = cart.lines.filter((other) => other !== line);
    return c.json({});
  });

  app.delete(`${path}/product/notPurchasable/:id`, (c) => {
    const cart = cartOf(c);
    const left = cart.gone.filter((id) => String(id) !== c.req.param("id"));
    if (left.length === cart.gone.length) throw notFound("product of that id among those that are gone");
    cart.gone = left;
    return c.json({});
  });

  app.delete(path, (c) => {
    Object.assign(cartOf(c), { lines: [], gone: [], coupons: [] });
    return c.json({});
  });
}
