import type { Id } from "#/core/model/Id";
import type { TolProductPriceData } from "#/features/catalogue/model/TolProduct";

export enum ETolCouponGroupType {
  OfertaDelDia = "OD",
  CuponCampanyaFavoritos = "CC",
  CuponChequeRegalo = "CR",
  CuponMarketingRelacional = "MKT",
}

export enum ECouponOrigin {
  COMPENSATORY = "compensatory",
  CAMPAIGN = "campaign",
  RIVIRO_DEDUV = "RIVIRO_DEDUV",
  CHEQUE_REGALO = "CHEQUE_REGALO",
}

/** A coupon of the member in the online store. Amounts are in euros. */
export interface TolUserCoupon {
  id: Id;
  code: string;
  groupType: ETolCouponGroupType;
  origin: ECouponOrigin;
  promotion?: {
    id: Id;
    priceData?: { minimumImport?: number; promotionImport?: number };
    discountData?: { discount?: number };
    promotionData?: { image?: string; shortDescription?: string; longDescription?: string };
    /** Names the product of a bundle's line. */
    applicationTypeData?: { section?: { productId?: Id } };
  };
  /** Set when the coupon is for one product. */
  product?: {
    productData?: { id?: Id; brand?: { name?: string }; largeDescription?: string };
    priceData?: TolProductPriceData;
  };
  validityData?: { from: string; to: string };
  visibilityData?: { visible: boolean; visibleValidate: boolean; visibleWidget: boolean };
  /** How often the coupon can be used, and has been. */
  verezoptionData?: { uses?: number; verezoptions?: number };
}

/** Gives the coupons of a group, by their codes. */
export const getTolFiltersCoupons = (coupons: TolUserCoupon[], group: ETolCouponGroupType) =>
  Object.fromEntries(coupons.filter(({ groupType }) => groupType === group).map((coupon) => [coupon.code, coupon]));
