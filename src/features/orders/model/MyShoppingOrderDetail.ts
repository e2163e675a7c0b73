import type { Id } from "#/core/model/Id";
import type { EProductType } from "#/features/catalogue/model/EProductType";
import type { TolProductPromotion } from "#/features/catalogue/model/TolProduct";
import type { OrderDelivery } from "./MyShoppingOrder";

export interface MyShoppingOrderLine {
  remarks?: string;
  /** Pieces, or kilograms for what is sold by weight. */
  quantity: number;
  product: {
    productId: number;
    /** The product can still be bought. */
    availability: boolean;
    productType: EProductType;
    productData: { brand?: string; largeDescription?: string; imageURL?: string };
    priceData: { finalPriceWithPromotions: number };
    catalogData: { minimumUnit: number; maximumUnit: number; intervalUnit: number };
    productOffers?: TolProductPromotion[];
    productCoupons?: TolProductPromotion[];
  };
}

/** A placed order with its products. Amounts are in euros. */
export interface MyShoppingOrderDetail {
  order: {
    orderId: Id;
    parentOrderId?: Id;
    date: string;
    shippingZoneId: Id;
    zoneId: Id;
    orderStateId: string;
    /** Why the order is in its state. */
    reasonStatus?: string;
  };
  delivery: OrderDelivery;
  productDetail: {
    totalProducts: number;
    productCategories?: { order: number; id: Id; name: string; products?: MyShoppingOrderLine[] }[];
  };
  summary: { amount: number; discount: number; deliveryExpenses: number; totalPay: number };
}
