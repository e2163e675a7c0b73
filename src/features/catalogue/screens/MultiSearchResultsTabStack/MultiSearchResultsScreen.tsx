import { StyleSheet, View } from "react-native";
import { useScreenEnd } from "#/ui/layout/Screen";
import { NewProductList } from "../../components/NewProductList";
import { ProductListFiltersHeader } from "../../components/ProductListFiltersHeader";
import { useMultiSearchResultsScreenController } from "./useMultiSearchResultsScreenController";

/** The products found for one name. */
export function MultiSearchResultsScreen({ name }: { name: string }) {
  const { filtersController, hasFilters, productListController, searchTypeList, isApMode } =
    useMultiSearchResultsScreenController(name);
  const { productList, totalCount, onPressProduct } = productListController;
  const end = useScreenEnd();
  return (
    <View style={styles.page}>
      <NewProductList
        controller={productListController}
        onPressProduct={onPressProduct}
        visualizationListType={searchTypeList}
        ListHeaderComponent={
          <ProductListFiltersHeader
            filtersController={filtersController}
            showFiltersButton={productList.length > 0 || hasFilters}
            sectionName={name}
            totalProductsCount={totalCount}
          />
        }
        keepsHeader={hasFilters}
        listContentContainer={{ paddingBottom: isApMode ? 80 + end : end }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
