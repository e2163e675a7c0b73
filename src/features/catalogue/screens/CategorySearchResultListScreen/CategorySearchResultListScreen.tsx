import { StyleSheet } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { LandingBundlesGroupAndCategoryBannerSection } from "#/features/banners/components/LandingBundlesGroupAndCategoryBannerSection";
import { AddProductsToMyShoppingStateCard } from "#/features/cart/components/AddProductsToMyShoppingStateCard";
import { useChangeCount } from "#/ui/layout/useChangeCount";
import { AppColors } from "#/ui/theme/AppColors";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";
import { ApFloatingButton } from "../../components/ApFloatingButton";
import { NewProductList } from "../../components/NewProductList";
import { ProductListFiltersHeader } from "../../components/ProductListFiltersHeader";
import type { FiltersController } from "../../hooks/useFiltersController";
import type { ProductListController } from "../../hooks/useProductListController";
import type { ProductListFilters } from "../../model/ProductListFilters";
import type { ProductListParams } from "../../model/ProductListParams";
import type { TolProduct } from "../../model/TolProduct";
import type { VisualizationListType } from "../../model/VisualizationListType";
import { useCategorySearchResultListController } from "./useCategorySearchResultListController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    CategorySearchResultListScreen: ProductListParams & {
      /** The tab bar stands below the screen. */
      isInStoreTab?: boolean;
    };
  }
}

/** The products of a category, a group, a landing, a banner or a search, with their filters. */
export function CategorySearchResultListScreen({ route: { params } }: ScreenProps<"CategorySearchResultListScreen">) {
  return <ResultList key={useChangeCount(params)} {...params} />;
}

function ResultList({
  title,
  listType,
  isInStoreTab,
  ...params
}: ScreenProps<"CategorySearchResultListScreen">["route"]["params"]) {
  const { totalCount, onPressProduct, filtersController, showFiltersButton, productListController, isApMode } =
    useCategorySearchResultListController({ ...params, listType });
  return (
    <SimpleListHeaderTemplate
      edges={isInStoreTab ? ["left", "right"] : undefined}
      headerSection={<CategorySearchResultListHeaderSection actualFilters={filtersController.actualFilters} />}
    >
      <CategorySearchResultListBodySection
        productListController={productListController}
        onPressProduct={onPressProduct}
        showFiltersButton={showFiltersButton}
        sectionName={title}
        totalProductsCount={totalCount}
        filtersController={filtersController}
        isApMode={isApMode}
        visualizationListType={listType}
      />
      <ApFloatingButton />
    </SimpleListHeaderTemplate>
  );
}

const CategorySearchResultListHeaderSection = ({ actualFilters }: { actualFilters: ProductListFilters }) => (
  <>
    <OBToolbar title="" style={styles.toolbar} />
    <LandingBundlesGroupAndCategoryBannerSection actualFilters={actualFilters} />
    <AddProductsToMyShoppingStateCard style={styles.apMode} />
  </>
);

type BodyProps = {
  productListController: ProductListController;
  onPressProduct: (product: TolProduct) => void;
  showFiltersButton: boolean;
  sectionName?: string;
  totalProductsCount: number;
  filtersController: FiltersController;
  /** Leaves room for the button that ends adding to a placed order. */
  isApMode: boolean;
  visualizationListType?: VisualizationListType;
};

function CategorySearchResultListBodySection({
  productListController,
  onPressProduct,
  isApMode,
  visualizationListType,
  ...header
}: BodyProps) {
  const { actualFilters } = header.filtersController;
  return (
    <NewProductList
      controller={productListController}
      onPressProduct={onPressProduct}
      filterCodes={actualFilters}
      visualizationListType={visualizationListType}
      ListHeaderComponent={<ProductListFiltersHeader {...header} />}
      keepsHeader={!!actualFilters.filters?.length}
      listContentContainer={isApMode ? styles.aboveButton : undefined}
    />
  );
}

const styles = StyleSheet.create({
  toolbar: { backgroundColor: AppColors.WHITE_FAFAFA },
  apMode: { marginTop: 10, marginHorizontal: 15 },
  aboveButton: { paddingBottom: 80 },
});
