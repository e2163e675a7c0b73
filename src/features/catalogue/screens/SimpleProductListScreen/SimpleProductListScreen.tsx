import { FlashList } from "@shopify/flash-list";
import { StyleSheet, View } from "react-native";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import type { Id } from "#/core/model/Id";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useAppSelector } from "#/core/state/AppStore";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useMaxColumns } from "#/ui/format/TabletUtils";
import { Screen, useScreenEnd } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { AppImages } from "#/ui/theme/AppImages";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TaskTolGetProduct } from "../../api/productCalls";
import { OBProductCard } from "../../components/OBProductCard";
import { ProductCountHeader } from "../../components/ProductCountHeader";
import { EmptyProductList } from "../../components/ProductListMessages";
import type { TolProduct } from "../../model/TolProduct";
import type { VisualizationListType } from "../../model/VisualizationListType";
import { openProductOfList } from "../../services/openCatalogue";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SimpleProductListScreen: { productsId: Id[]; title?: string; visualizationListType?: VisualizationListType };
  }
}

type Props = ScreenProps<"SimpleProductListScreen">;

/** A few products, chosen by whoever opens the screen. */
export function SimpleProductListScreen(props: Props) {
  const { title = "", visualizationListType } = props.route.params;
  const { productList, isLoading, isRefreshing, hasFailed, onPressProduct, onRefresh } =
    useSimpleProductListScreenController(props);
  const hasProducts = productList.length > 0;

  return (
    <Screen toolbar={<OBToolbar title={title} imgLeftSource={AppImages.IC_CLOSE} />}>
      <FlashList
        data={productList}
        keyExtractor={({ id }, index) => `${id} ${index}`}
        numColumns={useMaxColumns()}
        renderItem={({ item, index }) => (
          <View style={styles.cell}>
            <OBProductCard
              product={item}
              index={index}
              onPress={onPressProduct}
              visualizationListType={visualizationListType}
            />
          </View>
        )}
        ListHeaderComponent={hasProducts ? <ProductCountHeader count={productList.length} /> : undefined}
        ListEmptyComponent={<EmptyProductList isLoading={isLoading} hasFailed={hasFailed} onRetry={onRefresh} />}
        refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, onRefresh)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ ...styles.content, paddingBottom: useScreenEnd() }}
      />
    </Screen>
  );
}

const NO_PRODUCTS: TolProduct[] = [];

export function useSimpleProductListScreenController({ route: { params } }: Props) {
  const { productsId, visualizationListType } = params;
  const productIds = productsId.join(",");
  const zone = useAppSelector((state) => state.TolUserDataReducer.selectedZoneId);
  const { answer, failure, isLoading, isRefreshing, reload } = useLoad(
    () => new TaskTolGetProduct().makeCallWithTokenControl({ request: { productIds, limit: productsId.length } }),
    `${zone} ${productIds}`,
    DialogUtils.showGeneralConnectionErrorModal,
  );
  const productList = answer?.products ?? NO_PRODUCTS;

  function onPressProduct(product: TolProduct) {
    AnalyticsUtils.logSelectItem([product], "", "");
    openProductOfList(product, productList, { visualizationListType });
  }

  return {
    productList,
    isLoading,
    isRefreshing,
    hasFailed: failure !== undefined,
    onPressProduct,
    onRefresh: () => void reload(),
  };
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 10 },
  cell: { flex: 1, marginBottom: 15, marginHorizontal: 5 },
});
