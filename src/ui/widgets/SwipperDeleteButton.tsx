import { Image, type ImageSourcePropType, StyleSheet, Text } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { Touchable, type TouchableProps } from "./Touchable";

type Props = Omit<TouchableProps, "children"> & { text: string; icon: ImageSourcePropType };

/** What a row uncovers when it is swiped aside. */
export function SwipperButton({ text, icon, style, ...touchable }: Props) {
  return (
    <Touchable accessibilityLabel={text} {...touchable} style={[styles.block, style]}>
      <Image source={icon} style={styles.icon} />
      <Text style={styles.text}>{text.toUpperCase()}</Text>
    </Touchable>
  );
}

export const SwipperDeleteButton = (props: Omit<Props, "text" | "icon">) => (
  <SwipperButton {...props} text={TR(I18nConstants.TR_ELIMINAR)} icon={AppImages.IC_TRASH} />
);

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
    textAlign: "center",
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_12,
    lineHeight: 16,
    color: AppColors.TEXT_D98918,
    includeFontPadding: false,
  },
});
