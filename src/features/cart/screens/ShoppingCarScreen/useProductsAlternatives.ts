import { useState } from "react";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EmpathyQueryAnalytics } from "#/core/analytics/EmpathyQueryAnalytics";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { VisualizationListProductAlternative } from "#/features/catalogue/model/VisualizationListType";
import { openProductOfList } from "#/features/catalogue/services/openCatalogue";
import { useSelectedAddress } from "#/features/delivery/hooks/useDeliveryAddress";
import { useLoad } from "#/ui/layout/useLoad";
import { useAppModeOrder } from "../../hooks/useAppModeOrder";
import type { TolNotPurchasableItem } from "../../model/TolShoppingCart";
import { asUserGetProductAlternativesByCode } from "../../use-cases/goneProducts";

/** What the member can buy in place of a product that is gone. */
export function useProductsAlternatives(item?: TolNotPurchasableItem) {
  const area = useSelectedAddress()?.shippingAreas?.[0];
  const isApMode = !!useAppModeOrder();
  const [visualizationListType] = useState(() => new VisualizationListProductAlternative());
  const { code: productCode, name } = item ?? {};

  async function load(): Promise<TolProduct[]> {
    if (!productCode || !area?.shippingZoneId) return [];
    const { deliveryTypeId: shippingMethod = "D", shippingZoneId } = area;
    const query = { productCode, offset: 0, isApMode, shippingMethod, shippingZoneId };
    const { data, totalItems } = await asUserGetProductAlternativesByCode(query);
    EmpathyQueryAnalytics.logQuery(name ?? "", 0, totalItems, "Product_Substitution").catch(() => {});
    return data;
  }
  const { answer: products = [], isLoading } = useLoad(load, `${productCode} ${area?.shippingZoneId} ${isApMode}`);

  function onPressAlternative(product: TolProduct) {
    AnalyticsUtils.logSelectItem([product]);
    openProductOfList(product, products, { visualizationListType });
  }

  return { products, isLoading, visualizationListType, onPressAlternative };
}
