import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { MenuToolbar } from "./MenuToolbar";
import { OBSafeAreaView } from "./OBSafeAreaView";

/** A `MenuToolbar` without a subtitle, below the status bar. */
export const TopMenuToolbar = (props: ComponentProps<typeof MenuToolbar>) => (
  <OBSafeAreaView style={styles.ground}>
    <MenuToolbar showSubTitleSpace={false} style={styles.bar} {...props} />
  </OBSafeAreaView>
);

const styles = StyleSheet.create({
  ground: { backgroundColor: AppColors.WHITE_FFF },
  bar: { height: 55, justifyContent: "center", paddingTop: 0 },
});
