import { useEffect, useEffectEvent, useState } from "react";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EmpathyQueryAnalytics } from "#/core/analytics/EmpathyQueryAnalytics";
import type { Id } from "#/core/model/Id";
import { useAppSelector } from "#/core/state/AppStore";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import { useSelectedAddress } from "#/features/delivery/hooks/useDeliveryAddress";
import { useCouponByCode, useCouponById } from "#/features/offers/hooks/coupons";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { TolCouponsServices } from "#/features/offers/services/TolCouponsServices";
import { useLoad } from "#/ui/layout/useLoad";
import { TaskGetProductById } from "../../api/productCalls";
import type { ProductOrigin } from "../../model/ProductOrigin";
import type { TolProduct } from "../../model/TolProduct";
import type { ListPlacement } from "../../model/VisualizationListType";
import { useAffinitiesProductListForAProduct } from "./useAffinitiesProductListForAProduct";

export type ProductDetailScreenProps = {
  product?: TolProduct;
  /** Loaded where there is no `product`. */
  productId?: Id;
  /** The member's discount from which the page was opened. */
  offer?: CouponEntity;
  origin?: ProductOrigin;
  /** The list that the product goes into the cart from, and the page's place in it. */
  visualizationListType?: ListPlacement;
};

/** The product that a page has to load: an offer's own one, or the one of an id. */
function findWanted(productId?: Id, offer?: CouponEntity) {
  const [only, second] = offer?.products ?? [];
  if (offer?.isOnlineAvailable && only?.id && !second) return { key: `offer ${only.id}`, offer };
  return productId ? { key: `product ${productId}`, id: productId } : undefined;
}

/** `isShown` tells that the page is the one on the screen; those beside it load ahead. */
export function useProductDetailsController(props: ProductDetailScreenProps, isShown: boolean) {
  const offerOfPage = useCouponByCode(props.offer?.couponCode);
  const offerOfProduct = useCouponById(props.product?.coupons?.[0]?.id);
  const offer = offerOfPage ?? offerOfProduct;

  const zone = useAppSelector((state) => state.TolUserDataReducer.selectedZoneId);
  const [zoneOfProduct] = useState(zone);

  /** The product that still has to be loaded: one that the page lacks, or has with the prices of another zone. */
  function findMissing() {
    if (!props.product) return findWanted(props.productId, offer);
    return zone === zoneOfProduct ? undefined : findWanted(props.product.id);
  }

  // An offer may turn out to be sold online when its page is open already: its product then loads without a spinner.
  const found = findMissing();
  const [{ wanted, isLate }, setWanted] = useState({ wanted: found, isLate: false });
  if (found && !wanted) setWanted({ wanted: found, isLate: true });

  const { answer, failure, isLoading, isRefreshing, reload } = useLoad<TolProduct | undefined>(async () => {
    if (wanted?.offer) return TolCouponsServices.getProductFromTol(wanted.offer);
    return wanted?.id ? new TaskGetProductById().makeCallWithTokenControl({ id: wanted.id }) : undefined;
  }, wanted && `${zone} ${wanted.key}`);
  const product = answer ?? props.product;

  const reportView = useEffectEvent(() => {
    EmpathyQueryAnalytics.logClick(product).catch(() => {});
    AnalyticsUtils.logViewItem(product);
  });
  const viewedId = isShown ? product?.id : undefined;
  useEffect(() => {
    if (viewedId) reportView();
  }, [viewedId]);

  const apMode = useAppModeOrder();
  const [area] = useSelectedAddress()?.shippingAreas ?? [];
  const affinities = useAffinitiesProductListForAProduct(
    product?.code,
    !!apMode,
    area?.shippingZoneId,
    area?.deliveryTypeId,
  );

  return {
    loadingTolProduct: !!wanted && !isLate && (isLoading || isRefreshing),
    /** Neither a product nor an offer is there to be shown. */
    hasFailed: !!failure && !offer && !product,
    failure,
    retry: reload,
    product,
    offer,
    apMode,
    productAffinities: affinities.productList,
    isLoadingAffinities: affinities.isLoading,
    onPressAffinity: affinities.onPress,
    affinitiesVisualizationListType: affinities.visualizationListType,
  };
}
