import { StyleSheet, View } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";

/** One dot a picture, the current one in orange; a single picture needs none. */
export function PageDots({ count, current }: { count: number; current: number }) {
  const pages = count > 1 ? Array.from({ length: count }, (_, page) => page) : [];
  return (
    <View style={styles.row}>
      {pages.map((page) => (
        <View key={page} style={[styles.dot, page === current && styles.currentDot]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: "100%",
    minHeight: 50,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "center",
    justifyContent: "center",
  },
  dot: { width: 8, height: 8, borderRadius: 4, marginHorizontal: 2, backgroundColor: AppColors.GREY_3A3A41_A20 },
  currentDot: { backgroundColor: AppColors.ORANGE_EE7128 },
});
