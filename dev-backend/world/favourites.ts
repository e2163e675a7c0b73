import { monthFromNow } from "./days.ts";
import type { Member } from "./members.ts";
import { ownProduct, type ShopProduct, shopCatalogue, shopProducts } from "./shopData.ts";

/** A discount of this month on one product. The store knows it as `{article}%%{number}%%#{identity document}`. */
export type FavouriteOffer = {
  /** Coupon and promotion in the online store. */
  id: number;
  promotionId: number;
  /** Number of the offer, part of its code. */
  number: number;
  product: ShopProduct;
  percent: number;
  /** Why the member has it: 1 chosen, 2 to 4 bought often, 5 might please. */
  reason: 1 | 2 | 3 | 4 | 5;
  from: string;
  to: string;
  isUsed: boolean;
};

export type FavouriteAccount = {
  offers: FavouriteOffer[];
  /** Products chosen this month, by id, and the month before. */
  chosen: Set<number>;
  chosenBefore: Set<number>;
};

export const MOST_FAVOURITES = 9;

/** The shop's sections; a product belongs to its top category. */
export const sections = shopCatalogue.categories.filter(({ id }) => id !== 99999);
export const sectionOf = ({ categories }: ShopProduct) =>
  sections.find(({ id }) => categories.includes(id))?.id ?? sections[0].id;

/** What may be chosen: the chain's first own products of each section. */
export const selectableProducts = sections.flatMap(({ id }) =>
  shopProducts.filter(({ ownBrand, categories }) => ownBrand && categories.includes(id)).slice(0, 8),
);

/**
 * Favourites chosen in one month are cheaper in the second month after it, and a period is named after the month in
 * which they are cheaper. They can be chosen during the whole month.
 */
export function periodOfSales(month: ReturnType<typeof monthFromNow>) {
  const selection = month.subtract(2, "month");
  const nameIn = (language: string) => month.toDate().toLocaleDateString(language, { month: "long" });
  return {
    id: Number(month.format("YYYYMM")),
    selectionFrom: selection.format("YYYY-MM-DD"),
    /** The selection ends when this day begins. */
    selectionTo: selection.add(1, "month").format("YYYY-MM-DD"),
    salesFrom: month.format("YYYY-MM-DD"),
    salesTo: month.endOf("month").format("YYYY-MM-DD"),
    name: { es: nameIn("es"), ca: nameIn("ca") },
  };
}

const OFFERS: [name: string, percent: number, reason: FavouriteOffer["reason"]][] = [
  ["Leche semidesnatada", 10, 1],
  ["Tortilla de patata con cebolla", 15, 1],
  ["Café en grano natural", 15, 1],
  ["Jamón cocido extra en lonchas", 20, 1],
  ["Yogur natural", 15, 2],
  ["Huevos camperos M", 10, 3],
  ["Pechuga de pollo entera", 15, 4],
  ["Zumo de naranja exprimido refrigerado", 20, 2],
  ["Hummus clásico", 25, 5],
  ["Granola crujiente con frutos secos", 25, 5],
  ["Helado de turrón", 20, 5],
];

function offersOf(offers: typeof OFFERS, first: number): FavouriteOffer[] {
  const month = monthFromNow(0);
  return offers.map(([name, percent, reason], index) => ({
    id: 61000 + first + index,
    promotionId: 8500 + first + index,
    number: 270 + first + index,
    product: ownProduct(name),
    percent,
    reason,
    from: month.format("YYYY-MM-DD"),
    to: month.endOf("month").format("YYYY-MM-DD"),
    isUsed: false,
  }));
}

const chosen = (...places: number[]) => new Set(places.map((place) => selectableProducts[place].id));

/** Each member's favourites by the member's id. */
export const createFavourites = ([empar, joan, lucia, vicent, nuria]: Member[]): Record<number, FavouriteAccount> => ({
  [empar.id]: {
    offers: offersOf(OFFERS, 0),
    chosen: chosen(2, 17, 34, 41, 66),
    chosenBefore: chosen(2, 11, 26, 34, 50, 59, 73),
  },
  [joan.id]: { offers: offersOf(OFFERS.slice(4, 9), 100), chosen: chosen(), chosenBefore: chosen(8, 30) },
  [lucia.id]: { offers: [], chosen: chosen(), chosenBefore: chosen() },
  [vicent.id]: { offers: [], chosen: chosen(), chosenBefore: chosen() },
  [nuria.id]: { offers: offersOf(OFFERS.slice(8), 200), chosen: chosen(), chosenBefore: chosen(5) },
});

/** Adds a product to this month's choice. */
export function choose({ chosen }: FavouriteAccount, productId: string) {
  const product = selectableProducts.find(({ id }) => String(id) === productId);
  if (!product) return "unknown";
  if (!chosen.has(product.id) && chosen.size >= MOST_FAVOURITES) return "full";
  chosen.add(product.id);
  return "chosen";
}
