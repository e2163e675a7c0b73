/*
 * Shows a cart icon with the current total below it and opens the cart screen on a tap. The total
 * is read from the held cart through useSelectedProducts, so the button takes no props and follows
 * the cart by itself. The spoken label joins the word for the cart with the same formatted total
 * that is drawn.
 */
import { Image, StyleSheet, Text } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { isUserLoginInTol } from "#/core/state/heldMember";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";
import { useSelectedProducts } from "../hooks/cartSelectors";
import { withCart } from "../services/cartEdits";

/**
 * Being outside the component, this stays the same function on each render. isUserLoginInTol is
 * passed on uncalled, which leaves it to withCart when to consult it.
 */
const openCart = () => withCart(() => navigate(EScreenConstants.SHOPPING_CAR_SCREEN), isUserLoginInTol);

/** The way to the cart in a toolbar, with what the cart costs. */
export function MyShoppingCardState() {
  // The `?? {}` keeps the destructuring from throwing while there is no cart; inEuros then
  // receives undefined.
  const { totalWithPromotions } = useSelectedProducts()?.productsData?.summary?.totals?.totalsWithTotalPromotions ?? {};
  const total = inEuros(totalWithPromotions);
  return (
    <Touchable
      onPress={openCart}
      accessibilityLabel={`${TR(I18nConstants.TR_CARRITO)}, ${total}`}
      style={styles.button}
    >
      <Image source={AppImages.IC_TOOLBAR_SHOPPING_CARD} style={styles.icon} />
      <Text style={styles.total} numberOfLines={1} allowFontScaling={false}>
        {total}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 56, alignItems: "center" },
  icon: { width: 30, height: 30 },
  total: {
    ...textStyles.badgeFigure,
    alignSelf: "stretch",
    marginTop: -2,
    paddingVertical: 1,
    paddingHorizontal: 7,
    textAlign: "center",
    borderRadius: 9,
    overflow: "hidden",
    backgroundColor: AppColors.ORANGE_EE7128,
  },
});
