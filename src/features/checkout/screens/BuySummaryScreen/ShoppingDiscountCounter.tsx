/*
 * Shows an advice about the member card with a picture and, below it, the deferred discount of the
 * current cart with a plus sign before it. The cart comes from a hook, so the amount follows the
 * cart while the box is on screen. Without a cart, or with nothing left to pay, the box draws
 * nothing. The app language picks the picture, and the screen's layout decides how many lines the
 * advice may take.
 */
import { Image, Platform, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { useSelectedProducts } from "#/features/cart/hooks/cartSelectors";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";

/** Phones shrink a text to fit the lines. Browsers cannot, so there it takes as many lines as it needs. */
const atMost = (lines: number) => (Platform.OS === "web" ? undefined : lines);

/** How much the purchase adds to the member's next voucher. */
export function ShoppingDiscountCounter({ style }: { style?: StyleProp<ViewStyle> }) {
  const cart = useSelectedProducts();
  const adviceLines = useLines(3);
  // Any language other than "es" gets the IC_RESUMEN_CA picture.
  const isSpanish = useAppLanguage() === "es";
  // This return must stay below the three hooks, because React needs the same hooks in the same
  // order at each render. Only a total of exactly 0 hides the box: if the summary or its totals
  // are absent, the comparison is undefined === 0, which is false, and the box stays.
  if (!cart || cart.summary?.totals?.totalOrderAmountToPay === 0) return null;
  // Stays undefined if any step on the way is absent, and inEuros then receives undefined.
  const promotions = cart.productsData?.summary?.discounts?.totalDiscounts?.promotionDiscounts;
  return (
    <View style={[styles.box, style]}>
      <View style={styles.row}>
        <Image source={isSpanish ? AppImages.IC_RESUMEN_ES : AppImages.IC_RESUMEN_CA} style={styles.image} />
        <Text numberOfLines={atMost(adviceLines)} adjustsFontSizeToFit style={styles.advice}>
          {TR(I18nConstants.TR_ACUMULA_DESCUENTOS_EXTRA_EN_TU_TARJETA_SOCIO_CLIENTE_COMPRANDO_PRODUCTOS)}
        </Text>
      </View>
      <View style={styles.row}>
        <Text numberOfLines={atMost(1)} adjustsFontSizeToFit style={styles.label}>
          {TR(I18nConstants.TR_CON_ESTA_COMPRA_ACUMULAS)}
        </Text>
        <Text
          allowFontScaling={false}
          style={styles.amount}
        >{`+\u00A0${inEuros(promotions?.totals?.deferredDiscount)}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, padding: 15, borderRadius: 12, backgroundColor: AppColors.ORANGE_FFF7EB },
  row: { flexDirection: "row", alignItems: "center" },
  image: { width: 85, height: 52, resizeMode: "contain", marginRight: 12 },
  advice: {
    ...textStyles.small,
    fontSize: AppFontSizes.SIZE_13,
    lineHeight: 18,
    flex: 1,
    color: AppColors.TEXT_3A3A41,
  },
  label: { ...textStyles.rowLabel, flex: 1, marginRight: 10 },
  amount: { ...textStyles.price, color: AppColors.ORANGE_EE7128 },
});
