import { promotionsOf } from "./shop.ts";
import type { ShopProduct, ShopPromotion } from "./shopData.ts";

/** A discount that belongs to the member, in addition to the offers that everybody gets. */
export type MemberDiscount = {
  id: number;
  /**
   * What it applies to: one unit of a product, every product of a group, products bought together, or the whole
   * purchase. A voucher is used like money.
   */
  target: "product" | "group" | "bundle" | "purchase" | "voucher";
  products: ShopProduct[];
  /** One of the two. */
  percent?: number;
  euros?: number;
  minimumPurchase: number;
  /** The saving goes into the member's next voucher. */
  isDeferred: boolean;
};

export type AppliedDiscount = { id: number; instant: number; deferred: number };

export type PricedLine = {
  product: ShopProduct;
  quantity: number;
  /** The usual price of the whole line. */
  price: number;
  /** What the line costs after the offers. */
  finalPrice: number;
  offers: AppliedDiscount[];
  coupons: AppliedDiscount[];
};

export type Purchase = {
  lines: PricedLine[];
  /** The amount that each discount on the whole purchase, and each voucher, takes off. */
  chosen: { discount: MemberDiscount; amount: number }[];
  /** Products after their offers. */
  products: number;
  couponDiscount: number;
  /** Products after all discounts. */
  subtotal: number;
  /** What goes into the next voucher. */
  deferred: number;
  delivery: number;
  deliveryDiscount: number;
  vouchers: number;
  toPay: number;
};

export type PurchaseOptions = { discounts?: MemberDiscount[]; chosen?: number[]; hasDelivery?: boolean };

const DELIVERY_COSTS = 6.9;
const FREE_DELIVERY_FROM = 120;

export const toCents = (euros: number) => Math.round(euros * 100) / 100;
const sum = (amounts: number[]) => toCents(amounts.reduce((total, amount) => total + amount, 0));

/**
 * Spreads a reduction over several lines in proportion to their prices. The last line takes the rounding difference.
 */
function takeOff(lines: PricedLine[], { id }: ShopPromotion, amount: number) {
  const total = sum(lines.map(({ finalPrice }) => finalPrice));
  let left = toCents(Math.min(amount, total));
  lines.forEach((line, index) => {
    const share = index === lines.length - 1 ? left : toCents((amount * line.finalPrice) / total);
    left = toCents(left - share);
    line.finalPrice = toCents(line.finalPrice - share);
    line.offers.push({ id, instant: share, deferred: 0 });
  });
}

function applyOffer(offer: ShopPromotion, lines: PricedLine[]) {
  const { id, way, discount = 0, amount = 0, sectionUnits = 1, paidUnits = 1, products } = offer;
  const own = lines.filter(({ product }) => products.includes(product.code));
  if (way === "cheaper" || way === "percent") {
    for (const line of own) {
      const cut = toCents(line.price - toCents((line.product.offerPrice ?? line.product.price) * line.quantity));
      line.finalPrice = toCents(line.finalPrice - cut);
      line.offers.push({ id, instant: cut, deferred: 0 });
    }
  } else if (way === "deferred") {
    for (const line of own) {
      const deferred = toCents(amount ? amount * line.quantity : (line.finalPrice * discount) / 100);
      line.offers.push({ id, instant: 0, deferred });
    }
  } else {
    const units = own.map(({ quantity }) => Math.floor(quantity));
    const isBundle = way === "bundle";
    const sets = isBundle
      ? own.length === products.length
        ? Math.min(...units)
        : 0
      : Math.floor(units.reduce((total, count) => total + count, 0) / sectionUnits);
    if (sets > 0) takeOff(own, offer, sets * (isBundle ? amount : (sectionUnits - paidUnits) * own[0].product.price));
  }
}

const worthOf = ({ percent, euros = 0 }: MemberDiscount, total: number) =>
  toCents(Math.min(total, percent ? (total * percent) / 100 : euros));

function applyToProducts(discount: MemberDiscount, lines: PricedLine[]) {
  const own = lines.filter(({ product }) => discount.products.includes(product));
  if (discount.target === "bundle" && own.length < discount.products.length) return;
  for (const line of discount.target === "group" ? own : own.slice(0, 1)) {
    const units = discount.target === "product" ? Math.min(1, 1 / line.quantity) : 1;
    const worth = worthOf(discount, line.finalPrice * units);
    line.coupons.push({
      id: discount.id,
      instant: discount.isDeferred ? 0 : worth,
      deferred: discount.isDeferred ? worth : 0,
    });
  }
}

/**
 * Calculates what a purchase costs. The member's discounts on products apply by themselves. Vouchers and discounts on
 * the whole purchase apply only if their id is among the chosen ones.
 */
export function pricePurchase(
  items: { product: ShopProduct; quantity: number }[],
  { discounts = [], chosen = [], hasDelivery = true }: PurchaseOptions = {},
): Purchase {
  const lines = items.map(({ product, quantity }): PricedLine => {
    const price = toCents(product.price * quantity);
    return { product, quantity, price, finalPrice: price, offers: [], coupons: [] };
  });
  // In a fixed order with bundles last, so that the amounts do not depend on the order of the lines.
  const offers = [...new Set(lines.flatMap(({ product }) => promotionsOf(product)))];
  offers.sort((a, b) => Number(a.way === "bundle") - Number(b.way === "bundle") || a.id - b.id);
  for (const offer of offers) applyOffer(offer, lines);
  const products = sum(lines.map(({ finalPrice }) => finalPrice));

  for (const discount of discounts) if (products >= discount.minimumPurchase) applyToProducts(discount, lines);
  const onProducts = sum(lines.flatMap(({ coupons }) => coupons.map(({ instant }) => instant)));

  let rest = toCents(products - onProducts);
  const take = (discount: MemberDiscount) => {
    const amount = products < discount.minimumPurchase ? 0 : worthOf(discount, rest);
    rest = toCents(rest - amount);
    return { discount, amount };
  };
  const picked = discounts.filter(({ id }) => chosen.includes(id));
  const onPurchase = picked.filter(({ target }) => target === "purchase").map(take);
  const subtotal = rest;

  const delivery = hasDelivery && lines.length ? DELIVERY_COSTS : 0;
  const deliveryDiscount = subtotal >= FREE_DELIVERY_FROM ? delivery : 0;
  rest = toCents(rest + delivery - deliveryDiscount);
  const vouchers = picked.filter(({ target }) => target === "voucher").map(take);

  return {
    lines,
    chosen: [...onPurchase, ...vouchers].filter(({ amount }) => amount > 0),
    products,
    couponDiscount: toCents(products - subtotal),
    subtotal,
    deferred: sum(lines.flatMap(({ offers, coupons }) => [...offers, ...coupons].map(({ deferred }) => deferred))),
    delivery,
    deliveryDiscount,
    vouchers: sum(vouchers.map(({ amount }) => amount)),
    toPay: rest,
  };
}
