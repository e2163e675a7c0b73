import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import { useDefaultOrderType } from "#/features/home/hooks/useDefaultOrderType";
import { useScreenEnd } from "#/ui/layout/Screen";
import { NewProductList } from "../../components/NewProductList";
import { ProductListFiltersHeader } from "../../components/ProductListFiltersHeader";
import { useFiltersController } from "../../hooks/useFiltersController";
import { useProductListController } from "../../hooks/useProductListController";
import { VisualizationListTypeTextSearch } from "../../model/VisualizationListType";

/** The products found for one name. */
export function MultiSearchResultsScreen({ name }: { name: string }) {
  const [listType] = useState(() => new VisualizationListTypeTextSearch());
  const filtersController = useFiltersController({ query: name, orderId: useDefaultOrderType() });
  const { actualFilters } = filtersController;
  const controller = useProductListController(actualFilters, listType);
  const isApMode = !!useAppModeOrder();
  const end = useScreenEnd();

  const load = useEffectEvent(async () => {
    try {
      const { totalItems } = await controller.getInitials();
      AnalyticsEvents.BUSQUEDA.BUSQUEDA_MULTIBUSCADOR.eventTrack({
        label: name,
        value: totalItems,
        name: totalItems ? "Con resultados" : "Sin resultados",
      });
    } catch {
      // The grid tells of it.
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other filters choose other products
  useEffect(() => void load(), [actualFilters]);

  const hasFilters = !!actualFilters.filters?.length;
  return (
    <View style={styles.page}>
      <NewProductList
        controller={controller}
        onPressProduct={controller.onPressProduct}
        visualizationListType={listType}
        ListHeaderComponent={
          <ProductListFiltersHeader
            filtersController={filtersController}
            showFiltersButton={controller.productList.length > 0 || hasFilters}
            sectionName={name}
            totalProductsCount={controller.totalCount}
          />
        }
        keepsHeader={hasFilters}
        listContentContainer={{ paddingBottom: isApMode ? 80 + end : end }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
