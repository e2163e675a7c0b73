/*
 * Draws the panel with the amount to pay, the button to the next step and, when opened, the lines
 * behind the total. The amounts are read from the cart as the store sent it; nothing is added up
 * here, so the panel cannot drift from the store's own figures. linesOf picks and orders the
 * lines, and the component translates and formats them. If the cart holds products sold by weight,
 * an extra icon opens an explanation.
 */
import { StyleSheet, Text, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { LARGEST_PANEL_TEXT, OBAnimateDropdownButton } from "#/ui/widgets/OBAnimateDropdownButton";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { useHaveWeightProductsInShoppingCar } from "../hooks/cartSelectors";
import type { TolShoppingCart } from "../model/TolShoppingCart";

type Props = {
  selectedProducts?: TolShoppingCart;
  onPress: () => void;
  buttonText: string;
  isLoading?: boolean;
  /** Something else lies below the panel, such as the tab bar. */
  hideBottomSafeArea?: boolean;
};

/** What makes up the total; an amount of nothing has no line. */
function linesOf({ productsData, otherItems, summary }: TolShoppingCart) {
  // Each step of these paths may be missing in a cart, which gives undefined and later drops the
  // line instead of throwing.
  const products = productsData?.summary?.totals?.totalsWithProductPromotions?.totalWithOffers;
  const subtotal = productsData?.summary?.totals?.totalsWithTotalPromotions?.totalWithPromotions;
  const coupons = productsData?.summary?.discounts?.totalDiscounts?.couponDiscounts?.totals?.instantDiscount;
  const delivery = otherItems?.expenses?.deliveryOrPreparationsCostsWithoutPromotions;
  const deliveryDiscount = otherItems?.summary?.discounts?.totals?.immediateDiscount;
  const vouchers = summary?.discounts?.totals?.totalInstantDiscount;
  // These are keys, not yet translated texts. The component passes them to TR and also uses them
  // as React keys, so no two lines may share one.
  const {
    TR_PRODUCTOS_DEL_CARRITO,
    TR_DESCUENTOS_CUPONES_AHORRO,
    TR_SUBTOTAL,
    TR_GASTOS_DE_PREPARACION_Y_ENVIO,
    TR_DESCUENTO_GASTO_DE_ENVIO,
    TR_MIS_CHEQUES,
  } = I18nConstants;
  // The subtotal is set to 0, and so filtered out, when it would only repeat the first line. With
  // products 50, coupons 5, subtotal 45, delivery 4 and no other discounts, four lines remain: 50,
  // -5, 45 and 4. Without coupons the subtotal is 50 as well, and only products and delivery are
  // left. The sign is text put before the formatted amount, so discounts are expected as positive
  // numbers.
  return [
    { label: TR_PRODUCTOS_DEL_CARRITO, amount: products },
    { label: TR_DESCUENTOS_CUPONES_AHORRO, amount: coupons, sign: "-" },
    { label: TR_SUBTOTAL, amount: subtotal === products ? 0 : subtotal },
    { label: TR_GASTOS_DE_PREPARACION_Y_ENVIO, amount: delivery },
    { label: TR_DESCUENTO_GASTO_DE_ENVIO, amount: deliveryDiscount, sign: "-" },
    { label: TR_MIS_CHEQUES, amount: vouchers, sign: "-" },
  ].filter(({ amount }) => amount);
}

/**
 * The content is built on each tap, outside any component, so it can use no hooks. It reads
 * styles, which is assigned further down; that works because the function runs only after the
 * module has loaded.
 */
function explainWeighedProducts() {
  navigate(EModalConstants.INFO_TEXT_MODAL, {
    title: TR(I18nConstants.TR_TU_COMPRA_CONTIENE_PRODUCTOS_A_PESO),
    contentComponent: (
      <View style={styles.explanation}>
        <Text style={styles.paragraph}>{TR(I18nConstants.TR_ES_POSIBLE_QUE_EL_IMPORTE_FINAL_DE_ESTOS_PRODUCTOS)}</Text>
        <Text style={styles.paragraph}>
          {TR(I18nConstants.TR_CON_MI_COMPRA_MUESTRO_MI_CONFORMIDAD_CON_ESTA_OPERACION_DE_VENTA)}
        </Text>
      </View>
    ),
  });
}

/** What the cart costs, with the way to the next step. It opens to show how the total is made up. */
export function OBAnimateDropdownButtonShoppingCardStatus({
  selectedProducts,
  onPress,
  buttonText,
  isLoading,
  hideBottomSafeArea,
}: Props) {
  // The hook takes no argument, so its answer concerns the held cart and not the selectedProducts
  // prop. It has to stay above the early return.
  const hasWeighedProducts = useHaveWeightProductsInShoppingCar();
  // The test looks at the price of the products, not at the amount to pay. A cart of 20 that is
  // fully covered by vouchers therefore keeps its panel and button, with 0 to pay. The check also
  // assures TypeScript that selectedProducts is defined below.
  if (!selectedProducts?.productsData?.summary?.totals?.totalsWithProductPromotions?.totalWithOffers) return null;
  return (
    <OBAnimateDropdownButton
      buttonText={buttonText}
      onPress={onPress}
      isLoading={isLoading}
      hideBottomSafeArea={hideBottomSafeArea}
      everShowView={
        <View style={styles.total}>
          <Text maxFontSizeMultiplier={LARGEST_PANEL_TEXT} style={[styles.totalText, styles.label]}>
            {TR(I18nConstants.TR_TOTAL_A_PAGAR)}
          </Text>
          <Text maxFontSizeMultiplier={LARGEST_PANEL_TEXT} style={styles.totalText}>
            {inEuros(selectedProducts.summary?.totals?.totalOrderAmountToPay)}
          </Text>
          {hasWeighedProducts && (
            <OBTouchableImage
              source={AppImages.IC_INFO_CIRCLE}
              accessibilityLabel={TR(I18nConstants.TR_TU_COMPRA_CONTIENE_PRODUCTOS_A_PESO)}
              onPress={explainWeighedProducts}
              touchableStyle={styles.info}
              style={styles.infoIcon}
            />
          )}
        </View>
      }
    >
      {linesOf(selectedProducts).map(({ label, amount, sign = "" }) => (
        <View key={label}>{OBAnimateDropdownButton.animatedCarDefaultLine(TR(label), sign + inEuros(amount))}</View>
      ))}
    </OBAnimateDropdownButton>
  );
}

const styles = StyleSheet.create({
  total: { flexDirection: "row", alignItems: "center", paddingVertical: 5, paddingHorizontal: 25 },
  label: { flex: 1, marginRight: 10 },
  totalText: { ...textStyles.toolbarTitle, color: AppColors.TEXT_565466 },
  info: { marginLeft: 8 },
  infoIcon: { width: 20, height: 20, tintColor: AppColors.ORANGE_F8951D },
  explanation: { gap: 15, marginBottom: 30 },
  paragraph: { ...textStyles.body, textAlign: "center" },
});
