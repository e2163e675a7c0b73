import {
  type ShopCategory,
  type ShopProduct,
  type ShopPromotion,
  shopCatalogue,
  shopProducts,
  shopPromotions,
} from "./shopData.ts";

/** Sort orders of product lists that have a meaning of their own; `SORT_ORDERS` has them all. */
export const MOST_PURCHASED = 8;
const NEWEST = 12;
const RELEVANCE = 13;

export type ProductQuery = {
  text?: string;
  /** Numbers of categories, and codes of groups. */
  categories?: string[];
  groups?: string[];
  ids?: number[];
  codes?: string[];
  ean?: number;
  promotionId?: number;
  marketingCode?: string;
  /** The accepted values for each filter id, such as "filter.brand". */
  filters?: Map<string, string[]>;
  /** How often the member has bought each product. If given, only these products are found. */
  purchases?: Map<number, number>;
  order?: number;
  /** The language in which names are sorted. */
  language?: "es" | "ca";
};

const hash = (text: string) => {
  let value = 2166136261;
  for (const char of text) value = Math.imul(value ^ char.charCodeAt(0), 16777619);
  return value >>> 0;
};

/** An evenly distributed number between 0 and 1 that is always the same for the same text. */
export const steadyShare = (text: string) => (hash(text) % 10007) / 10007;

const promotionsByCode = new Map<string, ShopPromotion[]>();
// Bundles come last, as cards show the badge of a product's first offer.
for (const promotion of [...shopPromotions].sort((a, b) => Number(a.way === "bundle") - Number(b.way === "bundle")))
  for (const code of promotion.products) promotionsByCode.set(code, [...(promotionsByCode.get(code) ?? []), promotion]);

export const promotionsOf = ({ code }: { code: string }) => promotionsByCode.get(code) ?? [];

/**
 * Products that are no longer sold. No product list shows them, but old orders, shopping lists and carts can still
 * contain them.
 */
export const soldOutProducts = shopProducts.filter(
  (product) => !product.ownBrand && !promotionsOf(product).length && steadyShare(product.code) < 0.008,
);
const soldOut = new Set(soldOutProducts);
export const isSoldOut = (product: ShopProduct) => soldOut.has(product);

const onSale = shopProducts.filter((product) => !isSoldOut(product));
const byId = new Map(shopProducts.map((product) => [product.id, product]));
const byCode = new Map(shopProducts.map((product) => [product.code, product]));

export const productById = (id: number) => byId.get(id);
export const productByCode = (code: string) => byCode.get(code);

export const bundleById = (promotionId: number) =>
  shopPromotions.find((promotion) => promotion.way === "bundle" && promotion.promotionId === promotionId);

const categories = new Map<number, ShopCategory>();
const indexCategories = (list: ShopCategory[]) => {
  for (const category of list) {
    categories.set(category.id, category);
    indexCategories(category.children ?? []);
  }
};
indexCategories(shopCatalogue.categories);

const CHEAPER_CATEGORY = 99999;
export const categoryById = (id: number) => categories.get(id);

/** The department of a product, leaving out the category of everything that is now cheaper. */
export const departmentOf = (product: ShopProduct) =>
  shopCatalogue.categories.find(({ id }) => id !== CHEAPER_CATEGORY && product.categories.includes(id)) as ShopCategory;

export const brandName = (key: string | undefined) => shopCatalogue.brands.find((brand) => brand.key === key)?.name;

/** The products behind the banners' marketing codes. */
const MARKETING_CODES: Record<string, (product: ShopProduct) => boolean> = {
  ESMORZAR27: ({ groups }) => groups.includes("201"),
  HORTA27: ({ categories: own, ownBrand }) => own.includes(1100) && !!ownBrand,
  CELLER27: ({ categories: own }) => own.includes(1700),
};

const isOn = (way: ShopPromotion["way"]) => (product: ShopProduct) =>
  promotionsOf(product).some((promotion) => promotion.way === way);

/** The filters that are either on or off. */
export const SWITCH_FILTERS: Record<string, (product: ShopProduct) => boolean> = {
  "filter.novelty": ({ novelty }) => !!novelty,
  "filter.eco": ({ attributes }) => attributes["filter.id.eco"] === "1",
  "filter.ownBrand": ({ ownBrand }) => !!ownBrand,
  "filter.offer": (product) => promotionsOf(product).length > 0,
  "filter.offerDeferred": isOn("deferred"),
};

/** Small letters without accents, split into words. */
const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .split(/[^a-z0-9]+/)
    .filter(Boolean);

const SMALL_WORDS = new Set([
  "a",
  "al",
  "amb",
  "con",
  "d",
  "de",
  "del",
  "dels",
  "el",
  "els",
  "en",
  "i",
  "l",
  "la",
  "las",
  "les",
  "los",
  "para",
  "per",
  "sin",
  "y",
]);

/**
 * The part of a word that its plural has too, in both languages: "tomates" with "tomate", "tomaques" with "tomaca",
 * "taronges" with "taronja".
 */
const rootOf = (word: string) =>
  word.length > 3
    ? word
        .replace(/s$/, "")
        .replace(/(?<=..)[aeo]$/, "")
        .replace(/qu$/, "c")
        .replace(/g$/, "j")
    : word;

type SearchText = { product: ShopProduct; names: Record<"es" | "ca", string[]>; all: string[] };
let searchTexts: SearchText[] | undefined;

const rootsOf = (text: string) => wordsOf(text).map(rootOf);

const describe = (product: ShopProduct): SearchText => {
  const names = { es: rootsOf(product.es), ca: rootsOf(product.ca) };
  const places = product.categories.flatMap((id) => [categories.get(id)?.es, categories.get(id)?.ca]);
  const rest = [brandName(product.brand), product.format?.es, product.format?.ca, ...places].join(" ");
  return { product, names, all: [...names.es, ...names.ca, ...rootsOf(rest)] };
};

/** Products that hold every word of the text, with how well their names fit in the caller's language. */
function searchFor(text: string, language: "es" | "ca") {
  searchTexts ??= onSale.map(describe);
  const words = wordsOf(text);
  const meant = words.filter((word) => !SMALL_WORDS.has(word));
  const roots = (meant.length ? meant : words).map(rootOf);
  const found = new Map<ShopProduct, number>();
  if (!roots.length) return found;
  for (const { product, names, all } of searchTexts) {
    if (!roots.every((root) => all.some((word) => word.startsWith(root)))) continue;
    const name = names[language];
    const fits = roots.map((root) => (name.includes(root) ? 2 : name.some((word) => word.startsWith(root)) ? 1 : 0));
    found.set(
      product,
      fits.reduce<number>((sum, fit) => sum + fit, 0) +
        (name[0] === roots[0] ? 2 : 0) +
        (roots.every((root, place) => name[place] === root) ? 2 : 0) -
        // Shorter names first, such as "leche semidesnatada" before the organic one.
        name.join(" ").length / 100,
    );
  }
  return found;
}

/** Departments where people buy every week come before those where they buy now and then. */
const DEPARTMENT_PULL: Record<number, number> = {
  1100: 0.6,
  1200: 0.5,
  1400: 0.45,
  1300: 0.4,
  4050: 0.3,
  2100: 0.3,
  1500: 0.3,
};

const popularity = new Map(
  shopProducts.map((product) => [
    product,
    steadyShare(product.code) + (product.ownBrand ? 0.25 : 0) + (DEPARTMENT_PULL[departmentOf(product).id] ?? 0),
  ]),
);
const priceNow = ({ price, offerPrice }: ShopProduct) => offerPrice ?? price;
const unitPriceNow = ({ unitPrice, offerUnitPrice }: ShopProduct) => offerUnitPrice ?? unitPrice;

type Comparison = (a: ShopProduct, b: ShopProduct, language: "es" | "ca") => number;
const byPopularity = (a: ShopProduct, b: ShopProduct) => (popularity.get(b) ?? 0) - (popularity.get(a) ?? 0);

export const SORT_ORDERS: { id: number; label: string; es: string; ca: string; compare: Comparison }[] = [
  {
    id: MOST_PURCHASED,
    label: "catalog.order.mostPurchased",
    es: "Más comprados",
    ca: "Més comprats",
    compare: byPopularity,
  },
  {
    id: NEWEST,
    label: "catalog.order.newest",
    es: "Novedades",
    ca: "Novetats",
    compare: (a, b) => Number(b.novelty ?? false) - Number(a.novelty ?? false),
  },
  { id: RELEVANCE, label: "catalog.order.relevance", es: "Relevancia", ca: "Rellevància", compare: () => 0 },
  {
    id: 1,
    label: "catalog.order.cheapest",
    es: "Precio más bajo",
    ca: "Preu més baix",
    compare: (a, b) => priceNow(a) - priceNow(b),
  },
  {
    id: 2,
    label: "catalog.order.dearest",
    es: "Precio más alto",
    ca: "Preu més alt",
    compare: (a, b) => priceNow(b) - priceNow(a),
  },
  {
    id: 3,
    label: "catalog.order.unitPrice",
    es: "Precio por kilo, litro o unidad",
    ca: "Preu per quilo, litre o unitat",
    compare: (a, b) => unitPriceNow(a) - unitPriceNow(b),
  },
  {
    id: 4,
    label: "catalog.order.name",
    es: "Nombre",
    ca: "Nom",
    compare: (a, b, language) => a[language].localeCompare(b[language], language),
  },
];

/** All products that fit the query, in its order. */
export function findProducts(query: ProductQuery): ShopProduct[] {
  const { text, categories: places, groups, ids, codes, ean, promotionId, marketingCode, purchases, filters } = query;
  const hits = text ? searchFor(text, query.language ?? "es") : undefined;
  const isIn = (product: ShopProduct, codes: string[]) =>
    product.groups.some((code) => codes.includes(code.toLowerCase()));
  const brands = filters?.get("filter.brand");
  const switches = [...(filters ?? [])].filter(([name]) => name in SWITCH_FILTERS);

  const found = (hits ? [...hits.keys()] : onSale).filter(
    (product) =>
      (!places?.length || product.categories.some((id) => places.includes(String(id))) || isIn(product, places)) &&
      (!groups?.length || isIn(product, groups)) &&
      (!ids?.length || ids.includes(product.id)) &&
      (!codes || codes.includes(product.code)) &&
      (ean === undefined || Number(product.ean) === ean) &&
      (promotionId === undefined || promotionsOf(product).some((promotion) => promotion.promotionId === promotionId)) &&
      (!marketingCode || !!MARKETING_CODES[marketingCode]?.(product)) &&
      (!purchases || purchases.has(product.id)) &&
      (!brands?.length || brands.includes(product.brand ?? "")) &&
      switches.every(([name, values]) => SWITCH_FILTERS[name](product) === values.includes("true")),
  );

  const compare = SORT_ORDERS.find(({ id }) => id === query.order)?.compare ?? byPopularity;
  return found.sort(
    (a, b) =>
      (purchases && query.order === MOST_PURCHASED ? (purchases.get(b.id) ?? 0) - (purchases.get(a.id) ?? 0) : 0) ||
      compare(a, b, query.language ?? "es") ||
      (hits ? (hits.get(b) ?? 0) - (hits.get(a) ?? 0) : 0) ||
      byPopularity(a, b),
  );
}

/** Puts a blank before every word, so that " tomat" finds only words that begin like this. */
const asSearched = (text: string) => ` ${wordsOf(text).join(" ")}`;

/** Names of products and common searches that contain a word beginning with the text. */
export function suggestSearches(text: string, language: "es" | "ca", limit: number) {
  const wanted = asSearched(text);
  if (!wanted.trim()) return [];
  const names = [
    ...shopCatalogue.searches.map((search) => search[language]),
    ...onSale.map((product) => product[language].toLowerCase()),
  ];
  const fitting = [...new Set(names)]
    .map((name) => ({ name, place: asSearched(name).indexOf(wanted) }))
    .filter(({ place }) => place >= 0);
  return fitting
    .sort((a, b) => Number(a.place > 0) - Number(b.place > 0) || a.name.length - b.name.length)
    .slice(0, limit)
    .map(({ name }) => name);
}

/** Other products of the same category, the nearest in price first. */
export const similarProducts = (product: ShopProduct) =>
  onSale
    .filter(({ id, categories: [shelf] }) => id !== product.id && shelf === product.categories[0])
    .sort((a, b) => Math.abs(priceNow(a) - priceNow(product)) - Math.abs(priceNow(b) - priceNow(product)));
