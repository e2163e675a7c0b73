/*
 * Draws a warning band with the number of unavailable products and a text button beside it. The
 * band only reports the tap through onPressSee; in the cart list that handler scrolls to the first
 * unavailable entry. The text takes the free width, which pushes the button to the end of the row.
 */
import { Image, StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { TextButton } from "#/ui/widgets/TextButton";

type Props = { notPurchasableAmount?: number; onPressSee: () => void };

/** Tells that some products of the cart can no longer be bought, and leads to them. */
export function NotPurchasableSeeButtonListHeader({ notPurchasableAmount, onPressSee }: Props) {
  // Covers both undefined and 0. The cart list places this header whatever the amount, and relies
  // on it to draw nothing when all products can be bought.
  if (!notPurchasableAmount) return null;
  return (
    <View style={styles.row}>
      <Image source={AppImages.IC_WARNING_TRIANGLE} style={styles.icon} />
      <Text style={styles.text}>{TR(I18nConstants.TR_TIENES_X_PRODUCTOS_NO_DISPONIBLES, notPurchasableAmount)}</Text>
      <TextButton onPress={onPressSee} underline textStyle={styles.link}>
        {TR(I18nConstants.TR_VER)}
      </TextButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    marginBottom: 10,
    paddingVertical: 10,
    paddingHorizontal: 15,
    backgroundColor: AppColors.ORANGE_FFF7EB,
  },
  icon: { width: 24, height: 24, resizeMode: "contain" },
  text: { ...textStyles.small, flex: 1, fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_3A3A41 },
  link: { ...textStyles.smallTextButton, fontFamily: AppFonts.Nunito_Extra_Bold },
});
