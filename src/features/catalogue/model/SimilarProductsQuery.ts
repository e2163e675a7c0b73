import type { Id } from "#/core/model/Id";

/** Asks for products like another one that the member's address can get. */
export interface SimilarProductsQuery {
  productCode: string;
  /** Products are being added to a placed order. */
  modeAp: boolean;
  loadCoupons: true;
  shippingMethod: string;
  shippingZoneId: Id;
  offset: number;
}
