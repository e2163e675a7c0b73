import { StyleSheet, Text, type TextProps } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";

/** A code in a frame, large enough to be read at the till. */
export const RoundedBoxText = ({ style, ...text }: TextProps) => (
  <Text allowFontScaling={false} {...text} style={[styles.code, style]} />
);

const styles = StyleSheet.create({
  code: {
    paddingHorizontal: 20,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: AppColors.GREY_6C6C6C,
    borderRadius: 5.8,
    fontFamily: AppFonts.Nunito_Regular,
    fontSize: 40,
    lineHeight: 52,
    color: AppColors.TEXT_3A3A41,
    textAlign: "center",
    includeFontPadding: false,
  },
});
