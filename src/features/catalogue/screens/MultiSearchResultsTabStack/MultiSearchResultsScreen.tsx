import { StyleSheet, View } from "react-native";
import { useEndWithButton } from "../../components/ApFloatingButton";
import { NewProductList } from "../../components/NewProductList";
import { ProductListFiltersHeader } from "../../components/ProductListFiltersHeader";
import { useMultiSearchResultsScreenController } from "./useMultiSearchResultsScreenController";

/** The products found for one name. */
export function MultiSearchResultsScreen({ name }: { name: string }) {
  const { filtersController, hasFilters, productListController, searchTypeList, isApMode } =
    useMultiSearchResultsScreenController(name);
  const { productList, totalCount, onPressProduct } = productListController;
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
        listContentContainer={{ paddingBottom: useEndWithButton(isApMode) }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
