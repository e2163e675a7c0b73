import { useEffect, useEffectEvent, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import { useDefaultOrderType } from "../../hooks/useDefaultOrderType";
import { useFiltersController } from "../../hooks/useFiltersController";
import { useProductListController } from "../../hooks/useProductListController";
import { VisualizationListTypeTextSearch } from "../../model/VisualizationListType";

/** Finds the products of one name, anew after each change of its filters. */
export function useMultiSearchResultsScreenController(name: string) {
  const [searchTypeList] = useState(() => new VisualizationListTypeTextSearch());
  const filtersController = useFiltersController({ query: name, orderId: useDefaultOrderType() });
  const { actualFilters } = filtersController;
  const productListController = useProductListController(actualFilters, searchTypeList);

  const load = useEffectEvent(async () => {
    try {
      const { totalItems } = await productListController.getInitials();
      AnalyticsEvents.BUSQUEDA.BUSQUEDA_MULTIBUSCADOR.eventTrack({
        label: name,
        value: totalItems,
        name: totalItems ? "Con resultados" : "Sin resultados",
      });
    } catch {
      // The grid shows the failure.
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other filters choose other products
  useEffect(() => void load(), [actualFilters]);

  return {
    filtersController,
    hasFilters: !!actualFilters.filters?.length,
    productListController,
    searchTypeList,
    isApMode: !!useAppModeOrder(),
  };
}
