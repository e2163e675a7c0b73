import { useState } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { ProductHorizontalList } from "#/features/catalogue/components/ProductHorizontalList";
import { ProductOrigin } from "#/features/catalogue/model/ProductOrigin";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { VisualizationListCartSuggested } from "#/features/catalogue/model/VisualizationListType";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { TapArea } from "#/ui/modals/TapArea";
import { TopLayer } from "#/ui/overlay/TopLayer";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { LARGEST_PANEL_TEXT } from "#/ui/widgets/OBAnimateDropdownButton";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { useSelectedProductsSummary } from "../hooks/cartSelectors";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** `onPress` goes on with the order and closes the modal. */
    ShoppingCardRecommendationsModal: { productRecommendationList: TolProduct[]; onPress: () => void };
  }
}

function cancel() {
  AnalyticsEvents.CARRITO.PRODUCTOS_SUGERIDOS_CANCELAR.eventTrack();
  goBack();
}

/** Products that the member may have forgotten, before the order goes on. */
export function ShoppingCardRecommendationsModal({ route }: ScreenProps<"ShoppingCardRecommendationsModal">) {
  const { productRecommendationList, onPress } = route.params;
  const [visualizationListType] = useState(() => new VisualizationListCartSuggested());
  const total = useSelectedProductsSummary()?.totals?.totalOrderAmountToPay;

  const openProduct = (product: TolProduct) =>
    navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, {
      origin: ProductOrigin.TIENDA,
      product,
      index: productRecommendationList.indexOf(product),
      productsArray: productRecommendationList,
      visualizationListType,
    });

  return (
    <TopLayer onEscape={cancel} style={styles.dim}>
      <TapArea onTap={cancel} style={[styles.area, { paddingTop: useSafeAreaInsets().top }]}>
        <TapArea style={styles.panel}>
          <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.products}>
            <ProductHorizontalList
              title={TR(I18nConstants.TR_TE_PUEDE_INTERESAR_PUNTOS)}
              buttonText={TR(I18nConstants.TR_CANCELAR)}
              onPressSeeMore={cancel}
              data={productRecommendationList}
              onPressProduct={openProduct}
              visualizationListType={visualizationListType}
            />
          </ScrollView>
          <View style={styles.total}>
            <Text maxFontSizeMultiplier={LARGEST_PANEL_TEXT} style={styles.totalText}>
              {TR(I18nConstants.TR_TOTAL_A_PAGAR)}
            </Text>
            <Text maxFontSizeMultiplier={LARGEST_PANEL_TEXT} style={styles.totalText}>
              {inEuros(total)}
            </Text>
          </View>
          <OBButton text={TR(I18nConstants.TR_CONTINUAR_PEDIDO)} onPress={onPress} style={styles.button} />
          <OBSafeAreaView top={false} />
        </TapArea>
      </TapArea>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  dim: { backgroundColor: AppColors.GREY_565466_A70 },
  area: { flex: 1, justifyContent: "flex-end" },
  panel: {
    maxHeight: "100%",
    paddingTop: 20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: AppColors.WHITE_FFF,
  },
  products: { flexGrow: 0 },
  total: {
    flexDirection: "row",
    justifyContent: "space-between",
    marginTop: 10,
    marginBottom: 15,
    marginHorizontal: 25,
  },
  totalText: { ...textStyles.toolbarTitle, color: AppColors.TEXT_565466 },
  button: { width: "80%", alignSelf: "center", marginBottom: 15 },
});
