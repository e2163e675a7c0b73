import { TaskGetProductById } from "#/features/catalogue/api/productCalls";
import { EApplicationTargetType } from "#/features/catalogue/model/EApplicationTargetType";
import { EPromotionType } from "#/features/catalogue/model/EPromotionType";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { isValenciano } from "#/i18n/locale";
import { AppImages } from "#/ui/theme/AppImages";
import type { CouponEntity } from "../model/CouponEntity";
import { getTolFiltersCoupons } from "../model/TolUserCoupon";

/** The online store's coupons. */
export const TolCouponsServices = {
  getTolFiltersCoupons,

  /** The coupon's number. The rest of the code says whose it is. */
  getTOLCouponCode: (code: string) => code.split("#")[0],

  /** Loads the product that an offer is for. Rejects when the store does not sell it. */
  async getProductFromTol(offer?: CouponEntity): Promise<TolProduct> {
    const id = offer?.products?.[0]?.id;
    return id ? new TaskGetProductById().makeCallWithTokenControl({ id }) : Promise.reject();
  },

  /** The badge of a product's discount. */
  getDiscountImage(product?: TolProduct): number | undefined {
    const offer = product?.offers?.[0];
    const isValencian = isValenciano();
    if (offer?.promotionType === EPromotionType.AHORA_MAS_BARATO) {
      return isValencian ? AppImages.IC_NOW_CHEAPER_VLC : AppImages.IC_NOW_CHEAPER;
    }
    if (offer?.promotionType === EPromotionType.RIVIRO_DEDUV) {
      return isValencian ? AppImages.IC_CHECK_GROWS_VLC : AppImages.IC_CHECK_GROWS;
    }
    const targets = [product?.coupons?.[0]?.applicationTargetType, offer?.applicationTargetType];
    if (targets.includes(EApplicationTargetType.PACKS_LOTE_AHORRO)) {
      return isValencian ? AppImages.IC_LOTE_DISCOUNT_VL : AppImages.IC_LOTE_DISCOUNT;
    }
    return offer?.promotionType === EPromotionType.OFERTA_PACK ? AppImages.IC_PACK : undefined;
  },
};
