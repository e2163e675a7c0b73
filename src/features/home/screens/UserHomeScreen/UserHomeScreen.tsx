import { StyleSheet, View } from "react-native";
import { HomeBannerSection } from "#/features/banners/components/BannerSections";
import { ProductHorizontalList } from "#/features/catalogue/components/ProductHorizontalList";
import { CouponHorizontalList } from "#/features/offers/components/CouponHorizontalList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { SoftSection } from "#/ui/layout/SoftSection";
import { AfterFirstFrame } from "#/ui/layout/useAfterFirstFrame";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { FloatButton } from "#/ui/widgets/FloatButton";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { PartialSectionBackgroundColor } from "#/ui/widgets/PartialSectionBackgroundColor";
import { ChequesAdviseCardButton } from "../../components/ChequesAdviseCardButton";
import { RequestTurnButton, SeeDiscountProductsButton } from "../../components/HomeCards";
import { UserWelcomeHeader } from "../../components/UserWelcomeHeader";
import { LastVoucherButton, MembershipCardButton, NextVoucherButton } from "../../components/VoucherCards";
import { homeStyles } from "../homeStyles";
import { useUserHomeController } from "./useUserHomeController";

/** The member's home. */
export function UserHomeScreen() {
  const home = useUserHomeController();
  return (
    <>
      <Screen
        toolbar={
          <OBSafeAreaView>
            <UserWelcomeHeader
              name={home.userName}
              hasNewNotifications={home.hasNewNotifications}
              onPressNotificationIcon={home.onPressNotificationIcon}
              style={homeStyles.header}
            />
          </OBSafeAreaView>
        }
        scrolls
        refreshControl={OBRefreshControlForList.getRefreshControl(home.isRefreshing, home.onRefreshScreen)}
        style={[homeStyles.page, styles.page]}
      >
        <View style={[homeStyles.sides, homeStyles.cards]}>
          <ChequesAdviseCardButton />
          <View style={styles.vouchers}>
            <View style={styles.column}>
              <LastVoucherButton isLoading={home.isLoadingCheques} />
            </View>
            <View style={styles.column}>
              <NextVoucherButton />
              <MembershipCardButton />
            </View>
          </View>
        </View>
        <HomeBannerSection />
        <SoftSection isOpen={home.favoriteList.length > 0}>
          <PartialSectionBackgroundColor
            backgroundColor={AppColors.HOME_FAVOURITE_LIST}
            containerStyle={styles.beforeBandEnds}
          >
            <CouponHorizontalList
              title={TR(I18nConstants.TR_MIS_FAVORITOS)}
              data={home.favoriteList}
              onPressItem={home.onPressFavorite}
              onPressSeeMore={home.onSeeMoreFavourites}
              visualizationListType={home.favoriteListType}
            />
          </PartialSectionBackgroundColor>
        </SoftSection>
        <SoftSection isOpen={home.offerList.length > 0}>
          <PartialSectionBackgroundColor
            backgroundColor={AppColors.HOME_OFFER_LIST}
            containerStyle={styles.beforeBandEnds}
          >
            <CouponHorizontalList
              title={TR(I18nConstants.TR_MIS_CUPONES_AHORRO)}
              data={home.offerList}
              onPressItem={home.onPressOffer}
              onPressSeeMore={home.onSeeMoreOffers}
              visualizationListType={home.offersListType}
            />
          </PartialSectionBackgroundColor>
        </SoftSection>
        <AfterFirstFrame>
          <SeeDiscountProductsButton style={homeStyles.sides} />
          <PartialSectionBackgroundColor
            backgroundColor={AppColors.HOME_NEWS_LIST}
            showBackground={home.newProductsList.length === 0}
            containerStyle={styles.beforeBandEnds}
          >
            <ProductHorizontalList
              title={TR(I18nConstants.TR_NOVEDADES)}
              quantity={home.newProductListTotalCount}
              data={home.newProductsList}
              isLoading={home.isLoadingNewProductList}
              onRetry={home.onRetryNewProductList}
              listStyle={homeStyles.products}
              onPressProduct={home.onPressNewsProducts}
              onPressSeeMore={home.onSeeMoreNewProducts}
              visualizationListType={home.newProductsListType}
            />
          </PartialSectionBackgroundColor>
          <RequestTurnButton style={homeStyles.sides} />
        </AfterFirstFrame>
      </Screen>
      <FloatButton
        icon={AppImages.IC_BARCODE}
        onPress={home.onPressQrButton}
        accessibilityLabel={TR(I18nConstants.TR_ESCANEA_CODIGO_QR)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // The last card stays clear of the floating button.
  page: { paddingBottom: 80 },
  vouchers: { flexDirection: "row", gap: 10 },
  column: { flex: 1, gap: 10 },
  // The coloured band ends a little below the cards, beyond its section.
  beforeBandEnds: { marginBottom: 10, paddingBottom: 7 },
});
