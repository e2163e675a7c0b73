import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { type CouponEntity, ECouponGroup } from "#/features/offers/model/CouponEntity";

const service = {
  /** Tells the personalisation service that the product of a club offer went into a list. */
  trackAddToFavourites({ source, reference = "", order, ncorof = "" }: CouponEntity) {
    if (source === ECouponGroup.FAVOURITES) {
      TargetOneManthan.postEvent("ANYADIR_LDC_MIS_FAVORITOS", {
        productCode: reference,
        classCode: order ? String(order) : "",
        subClass1Code: "",
        subClass2Code: "",
        subClass3Code: "",
      });
    } else {
      TargetOneManthan.postEvent("ANYADIR_LDC_MIS_CUPONES", { crShortCode: Number.parseInt(ncorof || "0", 10) });
    }
  },
};

export const TargetOneEventUtils = { getInstance: () => service };
