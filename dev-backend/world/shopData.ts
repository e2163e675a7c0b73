import { readFileSync } from "node:fs";
import { join } from "node:path";

/** The data of the shop from `data/`, whose README.md explains the fields. */

export type Text = { es: string; ca: string };

export type ShopProduct = Text & {
  id: number;
  code: string;
  ean?: string;
  categories: number[];
  groups: string[];
  format?: Text;
  brand?: string;
  type: 1 | 2 | 3;
  price: number;
  offerPrice?: number;
  unitPrice: number;
  offerUnitPrice?: number;
  unit: Text;
  min: number;
  max: number;
  step: number;
  description?: Text;
  attributes: Record<string, string | Text>;
  nutrition?: Record<"kj" | "kcal" | "fat" | "saturates" | "carbohydrate" | "sugars" | "protein" | "salt", number>;
  pictures: string[];
  ownBrand?: boolean;
  novelty?: boolean;
  notes?: boolean;
  notDeliveredTo?: number[];
};

export type ShopPromotion = Text & {
  id: number;
  promotionId: number;
  way: "second" | "three" | "cheaper" | "percent" | "deferred" | "bundle";
  picture: string;
  promotionType: 0 | 1 | 2;
  applicationTargetType: 3 | 5 | 11;
  sectionUnits?: number;
  paidUnits?: number;
  discount?: number;
  amount?: number;
  fromDay: number;
  toDay: number;
  visibleProductWidget: boolean;
  products: string[];
};

export type ShopCategory = Text & { id: number; icon?: string; children?: ShopCategory[] };
export type ShopGroup = Text & { code: string; subgroups?: ShopGroup[] };

export type ShopCatalogue = {
  categories: ShopCategory[];
  brands: { key: string; name: string; own: boolean }[];
  groups: ShopGroup[];
  landings: (Text & { code: string; filters?: string; group?: string })[];
  zones: { id: number; name: string; postalCodes: string[] }[];
  attributes: (Text & { code: string; icon: string })[];
  searches: Text[];
};

export type ShopStore = {
  id: string;
  brand: "1" | "2" | "3";
  address: string;
  postalCode: string;
  town: string;
  province: string;
  latitude: number;
  longitude: number;
  phone: string;
  hours: Text;
  week: string[];
  closedOn: string[];
  openOn: { day: string; hours: string[] }[];
  services: string[];
  counters: string[];
};

const read = (name: string) => JSON.parse(readFileSync(join(__dirname, "../data", `${name}.json`), "utf8"));

export const shopProducts: ShopProduct[] = read("products");
export const shopPromotions: ShopPromotion[] = read("promotions");
export const shopCatalogue: ShopCatalogue = read("catalogue");
export const shopStores: ShopStore[] = read("stores");

const productsByCode = new Map(shopProducts.map((product) => [product.code, product]));

/** The product of an article code. */
export const productByCode = (code: string) => productsByCode.get(code);

/** The chain's own product with this Spanish name, in its first format. */
export function ownProduct(name: string) {
  const found = shopProducts.find(({ es, brand }) => es === name && (!brand || brand === "ruvizi"));
  if (!found) throw new Error(`The shop has no product "${name}" of its own`);
  return found;
}
