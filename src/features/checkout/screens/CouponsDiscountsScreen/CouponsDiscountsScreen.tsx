/*
 * Lays out the vouchers, the field for promotional codes and a carousel of offers, with the cart's
 * status and the continue button in a panel. One controller supplies the lists, the loading flags
 * and the handlers, and the sections only show them and report presses. The code field is the
 * exception, as it receives nothing from here. The carousel appears only if there are offers, and
 * pulling down loads the data again.
 */
import { FlatList, StyleSheet, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { OBAnimateDropdownButtonShoppingCardStatus } from "#/features/cart/components/OBAnimateDropdownButtonShoppingCardStatus";
import type { VisualizationListType } from "#/features/catalogue/model/VisualizationListType";
import { CouponSmallCard } from "#/features/offers/components/CouponSmallCard";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppImages } from "#/ui/theme/AppImages";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { TopMenuToolbar } from "#/ui/widgets/TopMenuToolbar";
import { ChequeCheckboxSelector } from "./ChequeCheckboxSelector";
import { SectionTitle } from "./SectionTitle";
import { SummaryAddCouponCard } from "./SummaryAddCouponCard";
import { useCouponsDiscountsController } from "./useCouponsDiscountsController";

/**
 * Adds this screen to the app's list of routes by declaration merging, which lets ScreenProps
 * check its name and parameters.
 */
declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /**
     * The screen can also be opened without parameters, which is why params is read with a
     * question mark below.
     */
    CouponsAndDiscountsScreen: { isInStoreTab?: boolean } | undefined;
  }
}

/** The step between the cart and the delivery slot: vouchers, offers and promotional codes. */
export function CouponsDiscountsScreen({ route: { params } }: ScreenProps<"CouponsAndDiscountsScreen">) {
  // Call this once for the screen and pass the result down. A second call would have its own
  // spinners and load the vouchers again.
  const controller = useCouponsDiscountsController();
  const { offerAndFavouriteList, isRefreshing, onRefresh, isInitialChequesLoading, isLoadingContinueAction } =
    controller;
  // The continue button shows its spinner during the first wait for vouchers too, not only after a
  // press.
  return (
    <Screen
      toolbar={
        <TopMenuToolbar
          title={TR(I18nConstants.TR_CUPONES_Y_DESCUENTOS)}
          leftImage={AppImages.IC_NEW_ARROW_TO_LEFT_BLACK}
        />
      }
      scrolls
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, onRefresh)}
      style={styles.sections}
      panel={
        <OBAnimateDropdownButtonShoppingCardStatus
          selectedProducts={controller.selectedProducts}
          buttonText={TR(I18nConstants.TR_CONTINUAR_PEDIDO)}
          isLoading={isInitialChequesLoading || isLoadingContinueAction}
          onPress={controller.onPressDropdownButton}
          hideBottomSafeArea={params?.isInStoreTab}
        />
      }
    >
      <ChequeCheckboxSelector {...controller} />
      <SummaryAddCouponCard />
      {offerAndFavouriteList.length > 0 && (
        <View>
          <SectionTitle image={AppImages.IC_COUPONS_AND_DISCOUNTS} title={TR(I18nConstants.TR_MIS_OFERTAS)} />
          <CouponsDiscountsHorizontalList
            coupons={offerAndFavouriteList}
            onPressItem={controller.onPressItem}
            listType={controller.listType}
          />
        </View>
      )}
    </Screen>
  );
}

type ListProps = {
  /**
   * The key of a card joins source and couponCode, so the same code may come from two sources, but
   * not twice from one.
   */
  coupons: CouponEntity[];
  onPressItem: (offer: CouponEntity) => void;
  listType: VisualizationListType;
};

/**
 * Scrolls sideways inside a screen that scrolls up and down, so the two do not compete for a
 * gesture. Three cards are drawn at first. A windowSize of 5 then keeps the visible width and
 * about two more on either side.
 */
const CouponsDiscountsHorizontalList = ({ coupons, onPressItem, listType }: ListProps) => (
  <FlatList
    horizontal
    showsHorizontalScrollIndicator={false}
    data={coupons}
    keyExtractor={({ source, couponCode }) => `${source} ${couponCode}`}
    renderItem={({ item, index }) => (
      <CouponSmallCard coupon={item} index={index} visualizationListType={listType} onPress={onPressItem} />
    )}
    initialNumToRender={3}
    windowSize={5}
    style={styles.carousel}
    contentContainerStyle={styles.cards}
  />
);

/**
 * The negative margin widens the carousel by 15 on each side, so cards slide past the edges of the
 * section. With the padding of 14 the first card starts at -15 + 14 = -1, almost in line with the
 * titles.
 */
const styles = StyleSheet.create({
  sections: { gap: 25, paddingTop: 15 },
  carousel: { marginHorizontal: -15 },
  // The padding leaves room for the cards' shadows.
  cards: { gap: 14, paddingHorizontal: 14, paddingVertical: 5 },
});
