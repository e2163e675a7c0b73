import { dayText } from "./days.ts";
import type { Member } from "./members.ts";
import { ownProduct, type Text } from "./shopData.ts";

/** A coupon of the club: a day offer or a savings coupon. The online store knows it as `{code}#{identity document}`. */
export type Coupon = {
  /** Coupon and promotion in the online store. */
  id: number;
  promotionId: number;
  kind: "day" | "savings";
  code: string;
  shortCode: string;
  /** What it applies to: one product, any product of a group, the whole purchase, or a bundle bought together. */
  target: "product" | "group" | "purchase" | "bundle";
  /** Article codes; none for the whole purchase. */
  products: string[];
  name: Text;
  conditions: Text;
  picture: string;
  /** One of the two. */
  euros?: number;
  percent?: number;
  minimumPurchase: number;
  from: string;
  to: string;
  /** Name and code of a worker of the chain, whose coupons have codes that begin with "2991". */
  worker?: { code: string; name: string; surname1: string; surname2: string };
  /** A used coupon disappears from every list. */
  isUsed: boolean;
};

type Draft = Partial<Omit<Coupon, "products">> & { names?: string[]; days: [from: number, to: number] };

const OF_PRODUCT: Text = {
  es: "Válido para una unidad. No acumulable a otros cupones.",
  ca: "Vàlid per a una unitat. No acumulable a altres cupons.",
};
const OF_PURCHASE: Text = {
  es: "Válido en tienda y en la tienda online para una sola compra.",
  ca: "Vàlid en botiga i en la botiga en línia per a una sola compra.",
};

const day = (name: string, saving: Pick<Coupon, "euros" | "percent">): Draft => ({
  kind: "day",
  names: [name],
  days: [0, 1],
  ...saving,
});
const savings = (name: string, saving: Pick<Coupon, "euros" | "percent">): Draft => ({
  names: [name],
  days: [-6, 22],
  ...saving,
});

const EMPAR: Draft[] = [
  day("Café molido natural", { euros: 1 }),
  day("Pan de molde blanco", { percent: 100 }),
  day("Yogur griego natural", { percent: 30 }),
  {
    kind: "day",
    target: "bundle",
    names: ["Galletas María", "Cacao soluble"],
    name: { es: "Lote merienda: galletas y cacao", ca: "Lot berenar: galetes i cacau" },
    picture: "biscuits-maria",
    euros: 0.8,
    days: [0, 2],
  },
  savings("Salmón ahumado en lonchas", { percent: 20 }),
  savings("Miel de azahar", { euros: 0.9 }),
  savings("Horchata de chufa", { percent: 25 }),
  {
    target: "group",
    names: ["Queso fresco de Burgos", "Mozzarella fresca", "Brie", "Queso azul"],
    name: { es: "15 % en quesos Ruvizi", ca: "15 % en formatges Ruvizi" },
    picture: "cheese-fresh",
    percent: 15,
    days: [-3, 18],
  },
  {
    target: "purchase",
    name: { es: "6 € en tu compra de más de 60 €", ca: "6 € en la teua compra de més de 60 €" },
    picture: "offer-percent",
    euros: 6,
    minimumPurchase: 60,
    days: [-2, 12],
  },
  {
    target: "bundle",
    names: ["Pizza jamón y queso", "Refresco de cola"],
    name: { es: "Noche de pizza: pizza y refresco", ca: "Nit de pizza: pizza i refresc" },
    picture: "pizza",
    euros: 0.75,
    days: [-1, 9],
  },
];

const JOAN: Draft[] = [
  {
    target: "purchase",
    name: { es: "Feliz cumpleaños", ca: "Feliç Aniversari" },
    picture: "offer-percent",
    percent: 10,
    minimumPurchase: 20,
    days: [-3, 11],
  },
  {
    target: "purchase",
    code: "2991002045217",
    name: { es: "Descuento de trabajador", ca: "Descompte de treballador" },
    picture: "offer-percent",
    percent: 5,
    days: [-20, 60],
    worker: { code: "20452", name: "Joan", surname1: "Climent", surname2: "Sanxis" },
  },
  savings("Cerveza tostada", { percent: 20 }),
];

/** Coupons that a member gets by scanning a code, by that code. */
export const TO_SCAN: Record<string, Draft> = {
  DESAYUNO: savings("Muesli con frutas", { euros: 0.6 }),
  BIENVENIDA: {
    target: "purchase",
    name: { es: "3 € de bienvenida", ca: "3 € de benvinguda" },
    picture: "offer-percent",
    euros: 3,
    minimumPurchase: 15,
    days: [0, 30],
  },
};

function toCoupon({ names = [], days: [from, to], ...draft }: Draft, number: number): Coupon {
  const products = names.map(ownProduct);
  const target = draft.target ?? "product";
  const [first] = products;
  return {
    id: 60000 + number,
    promotionId: 8000 + number,
    kind: "savings",
    code: `2985${String(100000 + number * 37)}${String(number).padStart(3, "0")}`,
    shortCode: String(480000 + number * 131),
    target,
    products: products.map(({ code }) => code),
    name: first && { es: first.es, ca: first.ca },
    conditions: target === "purchase" ? OF_PURCHASE : OF_PRODUCT,
    picture: first?.pictures[0],
    minimumPurchase: 0,
    from: dayText(from),
    to: dayText(to),
    isUsed: false,
    ...draft,
  };
}

/** Each member's coupons by the member's id, and those that wait to be scanned. */
export function createCoupons([empar, joan, lucia, vicent, nuria]: Member[]) {
  const of: Record<number, Coupon[]> = {
    [empar.id]: EMPAR.map((draft, index) => toCoupon(draft, 100 + index)),
    [joan.id]: JOAN.map((draft, index) => toCoupon(draft, 200 + index)),
    [lucia.id]: [],
    [vicent.id]: [],
    [nuria.id]: JOAN.slice(0, 2).map((draft, index) => toCoupon(draft, 250 + index)),
  };
  const toScan = new Map(Object.entries(TO_SCAN).map(([code, draft], index) => [code, toCoupon(draft, 300 + index)]));

  return {
    of,
    /**
     * Gives a member the coupon of a scanned code. If the rest of a link was scanned too, the code ends before the "&".
     */
    capture(memberId: number, scanned: string) {
      const coupon = toScan.get(scanned.split("&")[0]);
      if (!coupon) return "unknown";
      if (of[memberId].some(({ id }) => id === coupon.id)) return "known";
      of[memberId].push({ ...coupon });
      return "captured";
    },
  };
}
