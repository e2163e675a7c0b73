import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";

type Props = {
  count: number;
  current: number;
  style?: StyleProp<ViewStyle>;
  /** For dots on a coloured ground. */
  dotStyle?: StyleProp<ViewStyle>;
  currentDotStyle?: StyleProp<ViewStyle>;
};

/** One dot a page, the current one in orange; a single page needs none. */
export function PageDots({ count, current, style, dotStyle, currentDotStyle }: Props) {
  const pages = count > 1 ? Array.from({ length: count }, (_, page) => page) : [];
  return (
    <View style={[styles.row, style]}>
      {pages.map((page) => (
        <View
          key={page}
          style={[styles.dot, dotStyle, page === current && styles.currentDot, page === current && currentDotStyle]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "center",
    justifyContent: "center",
    gap: 8,
    pointerEvents: "none",
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: AppColors.GREY_3A3A41_A20 },
  currentDot: { backgroundColor: AppColors.ORANGE_EE7128 },
});
