import { useState } from "react";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { useLoad } from "#/ui/layout/useLoad";
import type { ProductPageUpdate } from "../../model/ProductPageUpdate";
import type { TolProduct } from "../../model/TolProduct";
import { VisualizationListProductAffinities } from "../../model/VisualizationListType";
import { openProductOfList } from "../../services/openCatalogue";
import { asUserGetProductAffinitiesList } from "../../use-cases/asUserGetProductAffinitiesList";

/** The delivery type for an address that has none. */
const HOME_DELIVERY = "D";

/** Products that go with another one. Only an address with a delivery zone has any. */
export function useAffinitiesProductListForAProduct(
  code?: string,
  modeAp = false,
  shippingZoneId?: Id,
  deliveryTypeId?: string,
) {
  const [visualizationListType] = useState(() => new VisualizationListProductAffinities());
  const canAsk = !!code && !!shippingZoneId;

  function loadPage(offset: number) {
    if (!canAsk) return Promise.reject(EServiceErrorCodes.NO_DATA);
    const shippingMethod = deliveryTypeId || HOME_DELIVERY;
    return asUserGetProductAffinitiesList({ productId: code, shippingZoneId, shippingMethod, modeAp, offset });
  }

  const { answer, isLoading, reload } = useLoad(
    () => loadPage(0),
    [code, modeAp, shippingZoneId, deliveryTypeId].join(),
  );
  const productList = answer?.data ?? [];

  async function updateFunc(held: TolProduct[]): Promise<ProductPageUpdate> {
    const { data, hasMore } = await loadPage(held.length);
    return { results: [...held, ...data], hasMore };
  }

  function onPress(product: TolProduct) {
    AnalyticsUtils.logSelectItem([product]);
    openProductOfList(product, productList, { hasMore: answer?.hasMore, updateFunc, visualizationListType });
  }

  return { productList, isLoading: canAsk && isLoading, onLoad: reload, onPress, visualizationListType };
}
