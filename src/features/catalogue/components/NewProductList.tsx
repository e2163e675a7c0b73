/*
 * Turns the state of a product controller into a grid with a header, a message for the empty list,
 * a footer and pull to refresh. Nothing here starts the first load: that is up to the owner, and
 * the initial load is called from here only when the empty message asks for a retry. Later pages
 * are asked for near the end of the list, and each result comes back as new controller state in
 * the props.
 */
import type { ReactElement } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { useMaxColumns } from "#/ui/format/TabletUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import type { ProductListController } from "../hooks/useProductListController";
import type { ProductListFilters } from "../model/ProductListFilters";
import type { TolProduct } from "../model/TolProduct";
import type { VisualizationListType } from "../model/VisualizationListType";
import { BannerList } from "./BannerList";
import { EmptyProductList, LoadingMoreListFooter } from "./ProductListMessages";

type Props = {
  /**
   * What `getInitials` resolves to is not used here, so its type is loosened: an owner may wrap it
   * in a loader of its own with another result.
   */
  controller: Omit<ProductListController, "getInitials"> & { getInitials: () => Promise<unknown> };
  onPressProduct: (product: TolProduct) => void;
  /** What the list shows, which its banners belong to. */
  filterCodes?: ProductListFilters;
  /** Stands above the first products. Without products it is not shown. */
  ListHeaderComponent?: ReactElement;
  /** Shows the header also without products, so that filters can be removed there. */
  keepsHeader?: boolean;
  style?: StyleProp<ViewStyle>;
  listContentContainer?: ViewStyle;
  visualizationListType?: VisualizationListType;
};

/** A grid of products that its owner loads, page by page. `ProductList` loads itself. */
export function NewProductList({
  controller,
  onPressProduct,
  filterCodes,
  ListHeaderComponent,
  keepsHeader,
  style,
  listContentContainer,
  visualizationListType,
}: Props) {
  const { productList, isLoading, isRefreshing, isLoadingMore, hasFailed } = controller;
  // Header and footer hang on this. While the first page loads the footer stays away, and the
  // empty message has the grid to itself unless `keepsHeader` is set.
  const hasProducts = productList.length > 0;

  // The end threshold counts in visible heights: with 700 visible, more products are asked for
  // once 1400 or less remain below. `BannerList` uses the same value for its own check on
  // scrolling, so `getMoreProducts` may be called several times for one end. The message about
  // purchases is only for a list without filters, as with filters the list may be empty because of
  // them. A failed retry is swallowed here and has to show through `hasFailed`.
  return (
    <BannerList
      productList={productList}
      filterCodes={filterCodes}
      onPressProductCard={onPressProduct}
      visualizationListType={visualizationListType}
      numColumns={useMaxColumns()}
      ListHeaderComponent={hasProducts || keepsHeader ? ListHeaderComponent : undefined}
      ListEmptyComponent={
        <EmptyProductList
          isLoading={isLoading}
          hasFailed={hasFailed}
          ofPurchases={filterCodes?.purchasedProducts && !filterCodes.filters?.length}
          onRetry={() => controller.getInitials().catch(() => {})}
        />
      }
      ListFooterComponent={hasProducts ? <LoadingMoreListFooter isLoading={isLoadingMore} /> : undefined}
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, controller.onRefresh)}
      onEndReached={controller.getMoreProducts}
      onEndReachedThreshold={2}
      showsVerticalScrollIndicator={false}
      itemRenderContainerStyle={styles.cell}
      style={[styles.list, style]}
      contentContainerStyle={{ ...styles.content, ...listContentContainer }}
    />
  );
}

/**
 * `flexGrow` lets short content fill the list's height, which gives the empty message the whole
 * room. The padding of 10 and the cell margin of 5 add up to 15 at the edges, while two
 * neighbouring cells stand 10 apart.
 */
const styles = StyleSheet.create({
  list: { backgroundColor: AppColors.WHITE_FFF },
  content: { flexGrow: 1, paddingHorizontal: 10 },
  cell: { marginBottom: 15, marginHorizontal: 5 },
});
