import type { BilingualText } from "#/core/model/BilingualText";
import type { Dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import type { TolProductPriceData } from "#/features/catalogue/model/TolProduct";
import type { OfferSegmentation } from "./OfferSegmentation";

/** What a coupon applies to. */
export enum ECouponType {
  /** The whole purchase. */
  VEREZOABLE = "VEREZOABLE",
  PRODUCTS = "PRODUCTS",
  /** The products of an online-store promotion. */
  PROMOTION = "PROMOTION",
}

export enum ECouponGroup {
  DAY_COUPONS = "DAY_COUPONS",
  OTHER_COUPONS = "OTHER_COUPONS",
  FAVOURITES = "FAVOURITES",
}

export enum ECouponImportType {
  PERCENT = "PERCENT",
  FIXED = "FIXED",
}

/** Whose coupons are loaded. */
export enum ECouponSource {
  /** The club's alone. */
  RUVIZI,
  /** The club's joined with the online store's. */
  TOL,
}

export interface CouponProduct {
  /** The online store's product. */
  id?: Id;
  /** The article code of a bundle's line. */
  coddet?: string;
  name: BilingualText;
  description?: BilingualText;
  priceData?: TolProductPriceData;
  brand?: BilingualText;
}

/** A discount of the member: a savings coupon, a day offer or a favourites offer. */
export interface CouponEntity {
  /** Tells the coupons apart. */
  couponCode: string;
  /** The online store's coupon for the same discount. */
  id?: Id;
  type: ECouponType;
  source: ECouponGroup;
  /** The short code for the till. */
  ncorof?: string;
  reference?: string;
  isOnlineAvailable?: boolean;
  isOfflineAvailable: boolean;
  name: BilingualText;
  description: BilingualText;
  /** Lists show the smallest first. */
  order: number;
  image: string;
  /** Euros or percent. */
  import: { quantity: number; type: ECouponImportType };
  validity: {
    fromDate: Dayjs;
    toDate: Dayjs;
    /** The minimum purchase in euros; 0 for none. */
    applyFromAmount?: number;
    applyFromOnlineAmount?: number;
  };
  /** Set on coupons of the chain's workers. */
  worker?: { code: string; name: string };
  products?: CouponProduct[];
  promotion?: { id: Id };
  visibilityConfig?: { visibleInCheckout: boolean; visibleInCouponList: boolean; visibleIconInCards: boolean };
  segmentation?: OfferSegmentation;
}

/** The kind of discount, by the member service's marks; undefined for an unknown one. Percent takes precedence. */
export function importTypeOf(...marks: (string | undefined)[]): ECouponImportType | undefined {
  if (marks.some((mark) => mark === "%" || mark === "P")) return ECouponImportType.PERCENT;
  return marks.some((mark) => mark === "€" || mark === "N") ? ECouponImportType.FIXED : undefined;
}
