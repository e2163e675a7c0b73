import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { MenuToolbar } from "#/ui/widgets/MenuToolbar";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";

/** The head of the steps from the cart to the order, below the status bar. */
export const StepToolbar = (props: ComponentProps<typeof MenuToolbar>) => (
  <OBSafeAreaView style={styles.ground}>
    <MenuToolbar leftImage={AppImages.IC_NEW_ARROW_TO_LEFT_BLACK} showSubTitleSpace={false} {...props} />
  </OBSafeAreaView>
);

const styles = StyleSheet.create({ ground: { backgroundColor: AppColors.WHITE_FFF } });
