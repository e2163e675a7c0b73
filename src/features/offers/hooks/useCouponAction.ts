import { useState } from "react";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { transformAppLocaleText } from "#/core/state/transformAppLocaleText";
import { useIsCouponApplied } from "#/features/cart/hooks/appliedCoupons";
import {
  asUserAddCouponToShoppingCart,
  asUserRemoveCouponFromShoppingCart,
} from "#/features/cart/use-cases/cartCoupons";
import {
  VisualizationListTypeFavourites,
  VisualizationListTypeOffers,
} from "#/features/catalogue/model/VisualizationListType";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { type CouponEntity, ECouponGroup, ECouponType } from "../model/CouponEntity";
import { CouponsService } from "../services/CouponsService";

function openProducts({ products = [], name, source }: CouponEntity) {
  const productsId = products.flatMap(({ id }) => id ?? []);
  if (!productsId.length) return DialogUtils.showGeneralConnectionErrorModal();
  navigate(EScreenConstants.SIMPLE_PRODUCT_LIST_SCREEN, {
    productsId,
    title: transformAppLocaleText(name),
    visualizationListType:
      source === ECouponGroup.FAVOURITES ? new VisualizationListTypeFavourites() : new VisualizationListTypeOffers(),
  });
}

/** What a press on a coupon's button does: it shows the coupon's products, or applies the coupon or takes it back. */
export function useCouponAction(coupon?: CouponEntity) {
  const [isLoading, setIsLoading] = useState(false);
  const isApplied = useIsCouponApplied(coupon?.id);

  async function whileBusy(task: Promise<unknown>, onFailure: (failure?: never) => void) {
    setIsLoading(true);
    await task.catch(onFailure);
    setIsLoading(false);
  }

  function onPress() {
    if (coupon?.type === ECouponType.PRODUCTS) openProducts(coupon);
    if (coupon?.type === ECouponType.PROMOTION) {
      whileBusy(CouponsService.openCouponGroupProductScreen(coupon), DialogUtils.showGeneralConnectionErrorModal);
    }
    if (coupon?.type === ECouponType.VEREZOABLE) {
      const change = isApplied ? asUserRemoveCouponFromShoppingCart : asUserAddCouponToShoppingCart;
      whileBusy(change(coupon), DialogUtils.showNoCouponAddedModal);
    }
  }

  return { isLoading, isApplied, onPress };
}
