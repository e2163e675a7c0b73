import type { Id } from "#/core/model/Id";
import type { TolProduct, TolProductPromotion } from "#/features/catalogue/model/TolProduct";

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
