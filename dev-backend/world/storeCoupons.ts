import type { World } from "./createWorld.ts";
import { dayText } from "./days.ts";
import type { Member } from "./members.ts";
import type { MemberDiscount } from "./pricing.ts";
import { productByCode } from "./shop.ts";
import type { Text } from "./shopData.ts";
import { voucherAmount } from "./vouchers.ts";

/** A discount as the online store knows it. */
export type StoreCoupon = MemberDiscount & {
  promotionId: number;
  code: string;
  group: "OD" | "CC" | "CR" | "MKT";
  origin: "campaign" | "RIVIRO_DEDUV" | "CHEQUE_REGALO";
  name: Text;
  conditions: Text;
  picture: string;
  from: string;
  to: string;
  /** A code that the member types at the checkout. No list shows it. */
  isPromotionalCode: boolean;
  /** Marks it as used, also at the member service. */
  spend: () => void;
};

/** The identity document as it appears in the store's coupon codes: without leading zeros if it has nine characters. */
export const documentKey = ({ document }: Member) => (document.length === 9 ? document.replace(/^0+/, "") : document);

/** Promotional codes, which members type at the checkout. */
export const PROMOTIONAL_CODES = [
  { id: 62001, code: "HOLA10", es: "10 € de bienvenida", ca: "10 € de benvinguda", euros: 10, minimumPurchase: 50 },
  {
    id: 62002,
    code: "HORTA5",
    es: "5 % en toda la compra",
    ca: "5 % en tota la compra",
    percent: 5,
    minimumPurchase: 0,
  },
];

/** The store's own coupons, which the club does not know. */
const CAMPAIGNS = [
  {
    id: 62010,
    code: "ONLINE4",
    es: "4 € en tu compra online de más de 80 €",
    ca: "4 € en la teua compra en línia de més de 80 €",
    euros: 4,
    minimumPurchase: 80,
  },
];

const CONDITIONS: Text = {
  es: "Válido para una sola compra en la tienda online.",
  ca: "Vàlid per a una sola compra en la botiga en línia.",
};

/** All discounts that a member still has in the online store. With `withUsed`, the club's used coupons as well. */
export function storeCouponsOf(world: World, member: Member, { withUsed = false } = {}): StoreCoupon[] {
  const key = documentKey(member);
  const spent = world.carts[member.id].spentCoupons;
  const today = dayText(0);
  const plain = { products: [], isDeferred: false, isPromotionalCode: false };

  const ofClub = world.coupons.of[member.id].map((coupon): StoreCoupon & { isUsed: boolean } => ({
    ...plain,
    ...coupon,
    code: `${coupon.code}#${key}`,
    group: coupon.kind === "day" ? "OD" : "MKT",
    origin: "campaign",
    products: coupon.products.flatMap((code) => productByCode(code) ?? []),
    spend: () => {
      coupon.isUsed = true;
    },
  }));

  const favourites = world.favourites[member.id].offers.map((offer): StoreCoupon & { isUsed: boolean } => ({
    ...plain,
    ...offer,
    code: `${offer.product.code}%%${offer.number}%%#${key}`,
    group: "CC",
    origin: "RIVIRO_DEDUV",
    target: "product",
    products: [offer.product],
    name: { es: offer.product.es, ca: offer.product.ca },
    conditions: CONDITIONS,
    picture: offer.product.pictures[0],
    minimumPurchase: 0,
    isDeferred: true,
    spend: () => {
      offer.isUsed = true;
    },
  }));

  const vouchers = world.vouchers[member.id].vouchers
    .filter(({ redeemedOn, expiresOn }) => !redeemedOn && expiresOn >= today)
    .map((voucher): StoreCoupon => {
      const id = Number(voucher.shortCode);
      return {
        ...plain,
        id,
        promotionId: id,
        code: `${voucher.code}#${key}`,
        group: "CR",
        origin: "CHEQUE_REGALO",
        target: "voucher",
        name: { es: "Cheque regalo", ca: "Xec regal" },
        conditions: CONDITIONS,
        picture: "offer-voucher",
        euros: voucherAmount(voucher),
        minimumPurchase: 0,
        from: voucher.month,
        to: voucher.expiresOn,
        spend: () => {
          voucher.redeemedOn = today;
        },
      };
    });

  const [from, to] = [dayText(-10), dayText(50)];
  const ofStore = [...CAMPAIGNS, ...PROMOTIONAL_CODES].map(
    ({ es, ca, ...coupon }): StoreCoupon => ({
      ...plain,
      ...coupon,
      promotionId: coupon.id,
      group: "MKT",
      origin: "campaign",
      target: "purchase",
      name: { es, ca },
      conditions: CONDITIONS,
      picture: "offer-percent",
      from,
      to,
      isPromotionalCode: PROMOTIONAL_CODES.some(({ id }) => id === coupon.id),
      spend: () => {
        spent.push(coupon.id);
      },
    }),
  );

  return [
    ...[...ofClub, ...favourites].filter(({ isUsed }) => withUsed || !isUsed),
    ...vouchers,
    ...ofStore.filter(({ id }) => !spent.includes(id)),
  ];
}
