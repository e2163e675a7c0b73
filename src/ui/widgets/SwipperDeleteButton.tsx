import { type GestureResponderEvent, Image, type StyleProp, StyleSheet, Text, type ViewStyle } from "react-native";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { Touchable } from "./Touchable";

type Props = {
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** What a row uncovers when it is swiped aside. */
export function SwipperDeleteButton({ onPress, disabled, style }: Props) {
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={TR("TR_ELIMINAR")}
      style={[styles.block, style]}
    >
      <Image source={AppImages.IC_TRASH} style={styles.icon} />
      <Text style={styles.text}>{TR("TR_ELIMINAR").toUpperCase()}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: {
    width: 130,
    marginLeft: 15,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 4,
    backgroundColor: AppColors.ORANGE_F8951D_A25,
  },
  icon: { width: 24, height: 24, resizeMode: "contain" },
  text: {
    marginTop: 5,
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_12,
    lineHeight: 16,
    color: AppColors.TEXT_D98918,
    includeFontPadding: false,
  },
});
