import type { ReactNode } from "react";
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, Text, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { RowStructure } from "./RowStructure";
import { WarningBox } from "./WarningBox";

type Props = {
  title?: ReactNode;
  body?: string;
  icon?: ImageSourcePropType;
  /** "GREY" for what is worth knowing; anything else warns in orange. */
  type?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function WarningBoxWithTitle({ title, body, icon = AppImages.IC_WARNING, type, style, children }: Props) {
  const isGrey = type === "GREY";
  return (
    <WarningBox style={[style, isGrey && styles.greyBox]}>
      <RowStructure>
        <Image source={icon} style={[styles.icon, isGrey && styles.greyIcon]} />
        <Text style={[styles.title, isGrey && styles.greyTitle]}>{title}</Text>
      </RowStructure>
      {!!body && <Text style={styles.body}>{body}</Text>}
      {children}
    </WarningBox>
  );
}

const styles = StyleSheet.create({
  greyBox: { backgroundColor: AppColors.WHITE_F1F1F1 },
  icon: { width: 20, height: 20, resizeMode: "contain" },
  greyIcon: { tintColor: AppColors.TEXT_565466 },
  title: {
    flex: 1,
    paddingHorizontal: 15,
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_14,
    lineHeight: 19,
    color: AppColors.ORANGE_F8951D,
    includeFontPadding: false,
  },
  greyTitle: { color: AppColors.TEXT_565466 },
  body: {
    paddingHorizontal: 15,
    paddingBottom: 5,
    fontFamily: AppFonts.Nunito_Regular,
    fontSize: AppFontSizes.SIZE_13,
    lineHeight: 18,
    color: AppColors.ORANGE_F8951D,
    includeFontPadding: false,
  },
});
