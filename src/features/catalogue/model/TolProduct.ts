import type { Id } from "#/core/model/Id";
import type { EApplicationTargetType } from "./EApplicationTargetType";
import type { EProductType } from "./EProductType";
import type { EPromotionType } from "./EPromotionType";

export interface TolProductAttribute {
  code: string;
  languages?: { lang: "00" | "es" | "vl"; values?: string[] }[];
  detailProductBottom?: { name?: string; image?: string; showValue?: boolean };
}

export interface TolProductAttributeGroup {
  name: string;
  image?: string;
  visibility: boolean;
  attributes?: TolProductAttribute[];
}

/** A coupon or an offer that applies to a product. */
export interface TolProductPromotion {
  id: Id;
  promotionId?: Id;
  promotionType?: EPromotionType;
  applicationTargetType?: EApplicationTargetType;
  shortDescription?: string;
  image?: string;
  /** In percent. */
  discount?: number;
  /** In euros. */
  amount?: number;
  /** Days are written "YYYYMMDD". */
  from?: string;
  to?: string;
  sectionUnits?: number;
  visibleProductWidget?: boolean;
}

export interface TolProductPriceData {
  /** The amounts are euros with decimals, whatever their names say. */
  prices: { id: "PRICE" | "OFFER_PRICE" | (string & {}); value?: { centAmount: number; centUnitAmount?: number } }[];
  unitPriceUnitType?: string;
  /** "kg" for what is sold by weight. */
  priceUnitType?: string;
  /** Quantities are pieces, or kilograms for what is sold by weight. */
  minimumUnit: number;
  maximumUnit: number;
  intervalUnit: number;
}

/** A product of the online store. */
export interface TolProduct {
  id: number;
  code: string;
  productType: EProductType;
  productData: {
    name: string;
    format?: string;
    brand?: { id?: Id; name?: string };
    description?: string;
    largeDescription?: string;
    imageURL?: string;
    novelty?: boolean;
    attributes?: TolProductAttribute[];
    attributeGroups?: TolProductAttributeGroup[];
    /** The search text that found the product. */
    searchTerm?: string;
    /** The list from which the product went into the cart, and its place there. */
    visualizationList?: string;
    positionList?: number;
  };
  priceData: TolProductPriceData;
  purchaseData?: { allowComments?: boolean };
  media?: { url: string }[];
  categories?: { id: number }[];
  coupons?: TolProductPromotion[];
  offers?: TolProductPromotion[];
  /** The product's place in a search's answer. */
  empathy?: { position: number; page: number };
}

/** The counter prepares it as the customer writes. */
export const haveProductNotes = (product?: TolProduct) => product?.purchaseData?.allowComments ?? false;
