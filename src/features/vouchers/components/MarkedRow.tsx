import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { shadows } from "#/ui/theme/shadows";
import { textStyles } from "#/ui/theme/textStyles";

export const markedRowBorderRadius = {
  borderTopLeftRadius: 0,
  borderTopRightRadius: 12,
  borderBottomLeftRadius: 0,
  borderBottomRightRadius: 12,
};

type RowProps = {
  /** Tints the card. */
  overlayColor?: string;
  lineColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A card that shows a state by the colour of its left edge and by its tint. */
export function MarkedRow({ overlayColor, lineColor, style, children }: RowProps) {
  return (
    <View style={[styles.card, style]}>
      <View style={[StyleSheet.absoluteFill, markedRowBorderRadius, { backgroundColor: overlayColor }]} />
      <View style={[styles.line, { backgroundColor: lineColor }]} />
      {children}
    </View>
  );
}

type ColumnProps = {
  title: string;
  subTitle: string;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
};

/** A big figure under a small title. */
export function ColumBigSubTitle({ title, subTitle, titleStyle, subTitleStyle }: ColumnProps) {
  return (
    <View style={styles.column}>
      <Text maxFontSizeMultiplier={1.7} style={[styles.title, titleStyle]}>
        {title}
      </Text>
      <Text numberOfLines={1} adjustsFontSizeToFit allowFontScaling={false} style={[styles.figure, subTitleStyle]}>
        {subTitle}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    marginHorizontal: 15,
    marginVertical: 4,
    backgroundColor: AppColors.WHITE_FFF,
    ...markedRowBorderRadius,
    ...shadows.voucherRow,
  },
  line: { width: 4, alignSelf: "stretch" },
  column: { width: 100, marginLeft: 15, marginVertical: 10, alignItems: "flex-end" },
  title: { ...textStyles.button, textAlign: "right", fontSize: 13, lineHeight: 18, color: AppColors.TEXT_3A3A41 },
  figure: { ...textStyles.price, marginTop: -4, color: AppColors.ORANGE_F8951D },
});
