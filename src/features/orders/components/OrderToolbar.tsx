import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { MenuToolbar } from "#/ui/widgets/MenuToolbar";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";

/** The head of the screens about placed orders. */
export const OrderToolbar = ({ title, rightComponent }: { title: string; rightComponent?: () => ReactNode }) => (
  <OBSafeAreaView style={styles.ground}>
    <MenuToolbar
      title={title}
      leftImage={AppImages.IC_ARROW_TO_LEFT}
      rightComponent={rightComponent}
      showSubTitleSpace={false}
      style={styles.toolbar}
    />
  </OBSafeAreaView>
);

const styles = StyleSheet.create({
  ground: { backgroundColor: AppColors.WHITE_FFF },
  toolbar: { height: 55, justifyContent: "center", paddingTop: 0 },
});
