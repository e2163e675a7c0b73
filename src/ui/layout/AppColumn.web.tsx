import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { APP_COLUMN_WIDTH } from "./useAppSize";

/**
 * The app's place in a browser window: one column as wide as a phone, in the middle of a pale ground. The page begins
 * with the same picture, in public/index.html.
 */
export function AppColumn({ children }: { children: ReactNode }) {
  return (
    <View style={styles.window}>
      <View style={styles.column}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: "center", backgroundColor: AppColors.ORANGE_FFF7EB },
  column: { flex: 1, width: "100%", maxWidth: APP_COLUMN_WIDTH, backgroundColor: AppColors.WHITE_FFF },
});
