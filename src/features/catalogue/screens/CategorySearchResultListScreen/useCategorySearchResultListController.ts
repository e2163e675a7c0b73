import { useEffect, useEffectEvent } from "react";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import { useDefaultOrderType } from "../../hooks/useDefaultOrderType";
import { useFiltersController } from "../../hooks/useFiltersController";
import { useProductListController } from "../../hooks/useProductListController";
import type { ProductListParams } from "../../model/ProductListParams";

export function useCategorySearchResultListController({
  initialFilters = {},
  listType,
  promotionInfoAnalytics,
}: ProductListParams) {
  const memberOrder = useDefaultOrderType();
  const filtersController = useFiltersController({ ...initialFilters, orderId: initialFilters.orderId ?? memberOrder });
  const { actualFilters } = filtersController;
  const productListController = useProductListController(actualFilters, listType);
  const { totalCount, productList, onPressProduct } = productListController;

  const load = useEffectEvent(async () => {
    try {
      const { data } = await productListController.getInitials();
      AnalyticsUtils.logSelectPromotion(promotionInfoAnalytics, data);
    } catch {
      // The grid shows the failure.
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other filters choose other products
  useEffect(() => void load(), [actualFilters]);

  return {
    totalCount,
    onPressProduct,
    filtersController,
    /** Filters may leave no products, and then there must be a way to remove them. */
    showFiltersButton: productList.length > 0 || !!actualFilters.filters?.length,
    productListController,
    isApMode: useAppModeOrder() !== undefined,
  };
}
