import { StyleSheet, View } from "react-native";
import { HomeBannerSection } from "#/features/banners/components/BannerSections";
import { ProductHorizontalList } from "#/features/catalogue/components/ProductHorizontalList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AfterFirstFrame } from "#/ui/layout/useAfterFirstFrame";
import { AppImages } from "#/ui/theme/AppImages";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { AllWidthImage } from "../../components/AllWidthImage";
import { RequestTurnButton, SeeDiscountProductsButton } from "../../components/HomeCards";
import { LogInSessionHeader } from "../../components/LogInSessionHeader";
import { homeStyles } from "../homeStyles";
import { useAnonymousHomeController } from "./useAnonymousHomeController";

/** The home of whoever is not logged in. */
export function AnonymousHomeScreen() {
  const home = useAnonymousHomeController();
  return (
    <Screen
      toolbar={
        <OBSafeAreaView>
          <LogInSessionHeader onPressLogIn={home.onPressLogIn} style={homeStyles.header} />
        </OBSafeAreaView>
      }
      scrolls
      style={homeStyles.page}
    >
      <View style={homeStyles.sides}>
        <AllWidthImage
          source={home.isAppInVl ? AppImages.IC_BANNER_HOME_VL : AppImages.IC_BANNER_HOME_ES}
          aspectRatio={2.3}
          onPress={home.onPressBanner}
          accessibilityLabel={TR(I18nConstants.TR_HAZTE_SOCIO_DE_RUVIZI)}
        />
      </View>
      <ProductHorizontalList
        title={TR(I18nConstants.TR_AHORA_MAS_BARATO)}
        data={home.nowOffersList}
        isLoading={home.nowOffersIsLoading}
        onRetry={home.onRetryNowOffers}
        style={styles.products}
        listStyle={homeStyles.products}
        onPressProduct={home.onPressProduct}
        onPressSeeMore={home.onPressSeeMoreOffers}
      />
      <AfterFirstFrame>
        <HomeBannerSection />
        <View style={[homeStyles.sides, homeStyles.cards]}>
          <SeeDiscountProductsButton />
          <RequestTurnButton />
        </View>
      </AfterFirstFrame>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // The room for the cards' shadows is a part of the space between sections.
  products: { marginBottom: -5 },
});
