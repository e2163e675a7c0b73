import type { Id } from "#/core/model/Id";
import type { TolProduct, TolProductPriceData, TolProductPromotion } from "#/features/catalogue/model/TolProduct";
import type { VisualizationListType } from "#/features/catalogue/model/VisualizationListType";

interface AppliedDiscount {
  instantAmount?: number;
  deferredAmount?: number;
}

/** A product that may carry the preparation note of a line. */
export type CartProduct = TolProduct & { remarks?: string };

export interface TolShoppingCartLine {
  product: CartProduct;
  /** Pieces, or kilograms for what is sold by weight. */
  quantityData: { quantity: number };
  prices?: { price: number; finalPriceWithOffers?: number };
  appliedOffers?: (AppliedDiscount & { offerId: Id })[];
  appliedCoupons?: (AppliedDiscount & { couponId: Id })[];
}

/** A product still in the cart that can no longer be bought. */
export interface TolNotPurchasableItem {
  id: number;
  code: string;
  name: string;
  description?: string;
  imageURL?: string;
  brand?: { name?: string };
}

/** A line that the delivery zone cannot serve. */
export interface TolUnavailableLine {
  id?: number;
  errorCode?: string;
  productData?: { imageUrl?: string; largeDescription?: string; brand?: { name?: string } };
}

/** A coupon, an offer or a promotional code that counts in the order. */
export interface TolAppliedPromotion {
  couponId?: Id;
  offerId?: Id;
  discount: number;
  shortDescription?: string;
}

/** The cart as the online store keeps it. Amounts are euros with decimals. */
export interface TolShoppingCart {
  productsData?: {
    products?: TolShoppingCartLine[];
    sorts?: { category?: { id: Id; name: string; iconUrl?: string; order: number; products: number[] }[] };
    notPurchasable?: TolNotPurchasableItem[];
    unavailableLines?: TolUnavailableLine[];
    coupons?: TolProductPromotion[];
    offers?: TolProductPromotion[];
    appliedCoupons?: { couponId: Id }[];
    appliedOffers?: { offerId: Id }[];
    summary?: {
      totals?: {
        totalsWithProductPromotions?: { totalWithOffers?: number };
        totalsWithTotalPromotions?: { totalWithPromotions?: number };
      };
      discounts?: {
        totalDiscounts?: {
          couponDiscounts?: { totals?: { instantDiscount?: number } };
          promotionDiscounts?: { totals?: { deferredDiscount?: number } };
        };
      };
    };
  };
  summary?: {
    totals?: { totalOrderAmount?: number; totalOrderAmountToPay?: number };
    discounts?: { totals?: { totalInstantDiscount?: number } };
  };
  otherItems?: {
    expenses?: { deliveryOrPreparationsCostsWithoutPromotions?: number; deliveryCosts?: number };
    summary?: { discounts?: { totals?: { immediateDiscount?: number } } };
  };
  appliedPromotions?: TolAppliedPromotion[];
}

/**
 * Leaves out undeliverable lines without a product. Throws if it is no cart, as it would look like an empty one. That
 * may lack the part for products, or have null for it.
 */
export function parseShoppingCart<Cart extends TolShoppingCart>(cart: Cart): Cart {
  if (!("productsData" in Object(cart) || "summary" in Object(cart))) throw new Error("The answer is no cart");
  const { unavailableLines } = cart.productsData ?? {};
  if (!unavailableLines) return cart;
  return { ...cart, productsData: { ...cart.productsData, unavailableLines: unavailableLines.filter(({ id }) => id) } };
}

/** What tells a line of the cart from a product that can no longer be bought. */
export enum EValidKeysInShoppingCardSectionListType {
  PRODUCT_ELEMENT_KEY = "product",
}

export type CartRow = TolShoppingCartLine | TolNotPurchasableItem;

export const isCartLine = (row: CartRow): row is TolShoppingCartLine =>
  EValidKeysInShoppingCardSectionListType.PRODUCT_ELEMENT_KEY in row;

/**
 * A product in the cart as the screens show it. It is ahead of the online store's cart while changes wait to be sent.
 */
export interface SelectedProductInfo {
  quantity: number;
  /** The preparation note. */
  remarks: string;
  priceData: TolProductPriceData;
}

/** Gives the old value if the new one is equal, so that whatever shows it is not drawn again. Both are plain data. */
const keepUnchanged = <Value>(held: Value | undefined, value: Value): Value =>
  held && JSON.stringify(held) === JSON.stringify(value) ? held : value;

/** The cart that the online store has answered. Lines that have not changed stay the same objects. */
export function keepUnchangedLines(cart: TolShoppingCart, held?: TolShoppingCart): TolShoppingCart {
  const { productsData } = cart;
  const heldLines = new Map(held?.productsData?.products?.map((line) => [line.product.id, line]));
  const products = productsData?.products?.map((line) => keepUnchanged(heldLines.get(line.product.id), line));
  return { ...cart, productsData: productsData && { ...productsData, products } };
}

/**
 * The online store's cart as the screens show it, by product id. Products that have not changed stay the same objects.
 */
export const transformShoppingCartProducts = (
  cart?: TolShoppingCart,
  held: Record<number, SelectedProductInfo> = {},
): Record<number, SelectedProductInfo> =>
  Object.fromEntries(
    (cart?.productsData?.products ?? []).map(({ product: { id, remarks, priceData }, quantityData }) => [
      id,
      keepUnchanged(held[id], { quantity: quantityData.quantity, remarks: remarks ?? "", priceData }),
    ]),
  );

/** What a product's line in the cart is to become. */
export interface PendingCartEdit {
  id: number;
  /** 0 takes the line out. */
  quantity: number;
  /** The preparation note. */
  remark: string;
  /** The search that found the product. */
  searchTerm?: string;
  /** The list that the product was taken from, and its place there. */
  listType?: VisualizationListType;
  listPosition?: number;
}

/** A product on its way into the cart, as the online store takes it in. */
export interface NewCartLine {
  id: number;
  quantity: number;
  /** The preparation note. */
  remarks: string;
  searchTerm?: string;
  positionList?: number;
  visualizationList?: string;
}
