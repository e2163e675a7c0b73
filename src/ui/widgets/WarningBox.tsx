import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";

type Props = { style?: StyleProp<ViewStyle>; children?: ReactNode };

export function WarningBox({ style, children }: Props) {
  return <View style={[styles.box, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  box: {
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderRadius: 12,
    backgroundColor: AppColors.ORANGE_F8951D_A25,
  },
});
