import type { ReactElement } from "react";
import { ActivityIndicator, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useMaxColumns } from "#/ui/format/TabletUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { textStyles } from "#/ui/theme/textStyles";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { type ConnectedProductListProps, useConnectedProductList } from "../hooks/useConnectedProductList";
import { EShoppingCategoryType } from "../model/EShoppingCategoryType";
import type { ProductListFilters } from "../model/ProductListFilters";
import type { TolProduct } from "../model/TolProduct";
import { BannerList } from "./BannerList";
import { LoadingMoreListFooter, ProductListFailure } from "./ProductListMessages";

/** What the grid tells its footer. */
export interface ProductListState {
  products: TolProduct[];
  totalProducts: number;
  hasMore: boolean;
  filters: object[];
  isLoading: boolean;
  refreshing: boolean;
  loadingMoreItems: boolean;
}

type Props = ConnectedProductListProps & {
  /** Stands above the first products. */
  listHeaderComponent?: ReactElement;
  listFooterComponent?: (state: ProductListState) => ReactElement;
  listEmptyComponent?: () => ReactElement;
  contentContainerStyle?: ViewStyle;
};

/** The banners of a grid belong to its landing, or to its first category or group. */
function filterCodesOf({ shoppingCategory, landingFilter }: Props): ProductListFilters | undefined {
  const [first] = shoppingCategory ?? [];
  if (!first) return undefined;
  if (landingFilter) return { landingCode: { key: landingFilter, value: landingFilter, name: "" } };
  if (first.type === EShoppingCategoryType.GROUP) return { group: String(first.id) };
  return first.type === EShoppingCategoryType.CATEGORY ? { category: String(first.id) } : undefined;
}

/** A grid of products that loads itself: what a category holds, a search finds or the member buys most. */
export function ProductList(props: Props) {
  const { listHeaderComponent, listFooterComponent, listEmptyComponent, contentContainerStyle } = props;
  const { pages, getNextPage, onPressProduct, refresh } = useConnectedProductList(props);
  const { products, totalCount, hasMore, filters = [], isLoading, isRefreshing, isLoadingMore, hasFailed } = pages;

  function renderEmpty() {
    if (isRefreshing) return null;
    if (isLoading) return <ActivityIndicator size="large" color={AppColors.ORANGE_F8951D} style={styles.spinner} />;
    if (hasFailed) return <ProductListFailure onRetry={refresh} />;
    return (
      listEmptyComponent?.() ?? (
        <Text style={styles.nothing}>{TR(I18nConstants.TR_NO_SE_HAN_ENCONTRADO_RESULTADOS)}</Text>
      )
    );
  }

  return (
    <BannerList
      productList={products}
      filterCodes={filterCodesOf(props)}
      onPressProductCard={onPressProduct}
      visualizationListType={props.visualizationListType}
      numColumns={useMaxColumns()}
      ListHeaderComponent={listHeaderComponent}
      ListEmptyComponent={<View style={styles.empty}>{renderEmpty()}</View>}
      ListFooterComponent={
        listFooterComponent?.({
          products,
          totalProducts: totalCount,
          hasMore,
          filters,
          isLoading,
          refreshing: isRefreshing,
          loadingMoreItems: isLoadingMore,
        }) ?? <LoadingMoreListFooter isLoading={isLoadingMore} />
      }
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, refresh)}
      onEndReached={getNextPage}
      onEndReachedThreshold={0.5}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      itemRenderContainerStyle={styles.cell}
      contentContainerStyle={{ ...styles.content, ...contentContainerStyle }}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 5 },
  cell: { marginHorizontal: 5, marginBottom: 10 },
  empty: { flex: 1 },
  spinner: { flex: 1 },
  nothing: {
    ...textStyles.body,
    marginTop: 30,
    paddingHorizontal: 15,
    textAlign: "center",
    fontSize: AppFontSizes.SIZE_18,
    lineHeight: 24,
    color: AppColors.TEXT_9997A2,
  },
});
