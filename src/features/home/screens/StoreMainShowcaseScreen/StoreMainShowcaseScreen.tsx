import { StyleSheet, View } from "react-native";
import { StoreBannerSection } from "#/features/banners/components/BannerSections";
import { MyShoppingCardState } from "#/features/cart/components/MyShoppingCardState";
import { NextDeliveryCard } from "#/features/cart/components/NextDeliveryCard";
import { MyShoppingCarToolbar } from "#/features/catalogue/components/MyShoppingCarToolbar";
import { NewProductList } from "#/features/catalogue/components/NewProductList";
import { ProductHorizontalList } from "#/features/catalogue/components/ProductHorizontalList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { RightButtonHeader } from "#/ui/widgets/RightButtonHeader";
import { CategoriesButton, LastShoppingButton, MostPurchasedButton } from "../../components/StoreShortcuts";
import { homeStyles } from "../homeStyles";
import { useStoreMainShowcaseScreenController } from "./useStoreMainShowcaseScreenController";

/** The first page of the online store. */
export function StoreMainShowcaseScreen() {
  const store = useStoreMainShowcaseScreenController();
  const { nowCheaper, riviroDeduv, ourBrandsController } = store;
  return (
    <Screen
      toolbar={
        <MyShoppingCarToolbar
          onTouchSearchContainer={store.openSearchScreen}
          rightComponent={() => <MyShoppingCardState />}
        />
      }
    >
      <NewProductList
        controller={ourBrandsController}
        onPressProduct={ourBrandsController.onPressProduct}
        filterCodes={ourBrandsController.filters}
        visualizationListType={ourBrandsController.listType}
        ListHeaderComponent={
          <View style={styles.head}>
            <View style={styles.sides}>
              <NextDeliveryCard
                isLoading={store.isLoadingNextDeliveryData}
                lastEditableOrder={store.lastEditableOrder}
                nextTimeZoneData={store.nextTimeZoneData}
                style={styles.delivery}
              />
              <View style={styles.shortcuts}>
                <CategoriesButton style={styles.shortcut} />
                <LastShoppingButton style={styles.shortcut} />
                <MostPurchasedButton style={styles.shortcut} />
              </View>
            </View>
            <StoreBannerSection />
            <ProductHorizontalList
              title={TR(I18nConstants.TR_AHORA_MAS_BARATO)}
              quantity={nowCheaper.totalCount}
              data={nowCheaper.productList}
              isLoading={nowCheaper.isLoading}
              onRetry={nowCheaper.onRetry}
              listStyle={homeStyles.products}
              onPressProduct={nowCheaper.onPressProduct}
              onPressSeeMore={store.onPressNowMoreCheaperSeeMore}
              visualizationListType={nowCheaper.listType}
            />
            <ProductHorizontalList
              title={TR(I18nConstants.TR_RIVIRO_DEDUV)}
              quantity={riviroDeduv.totalCount}
              data={riviroDeduv.productList}
              isLoading={riviroDeduv.isLoading}
              onRetry={riviroDeduv.onRetry}
              listStyle={homeStyles.products}
              onPressProduct={riviroDeduv.onPressProduct}
              onPressSeeMore={store.onPressRiviroDeduvSeeMore}
              visualizationListType={riviroDeduv.listType}
            />
            <RightButtonHeader
              title={TR(I18nConstants.TR_NUESTRAS_MARCAS)}
              subTitle={TR(I18nConstants.TR_X_PRODUCTOS, ourBrandsController.totalCount)}
              onPress={store.onPressOurBrandsSeeMore}
              style={styles.sides}
            />
          </View>
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  // The rows go from edge to edge, past the sides of the grid.
  head: { gap: 25, marginHorizontal: -10, paddingBottom: 15 },
  sides: { paddingHorizontal: 15 },
  delivery: { marginTop: 5 },
  shortcuts: { flexDirection: "row", marginTop: 20 },
  shortcut: { flex: 1 },
});
