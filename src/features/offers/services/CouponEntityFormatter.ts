import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { type CouponEntity, ECouponGroup, ECouponImportType } from "../model/CouponEntity";

/** "1,50 €", "25 %" or "Gratis". */
function getImportWithType({ quantity, type }: CouponEntity["import"]): string {
  if (type === ECouponImportType.FIXED) return inEuros(quantity);
  return quantity === 100 ? TR(I18nConstants.TR_GRATIS) : `${Math.round(quantity)} %`;
}

/** Says what a coupon is worth. */
export const CouponEntityFormatter = {
  getImportWithType,

  /** A favourites offer adds to the member's savings, the others lower the price. */
  getCouponDiscountDescription(coupon: CouponEntity) {
    const value = getImportWithType(coupon.import);
    if (value === TR(I18nConstants.TR_GRATIS)) return { label: "", value };
    return coupon.source === ECouponGroup.FAVOURITES
      ? { label: TR(I18nConstants.TR_ACUMULA_CAPITALIZE), value: `+ ${value}` }
      : { label: TR(I18nConstants.TR_DESCUENTO), value: `- ${value}` };
  },
};
