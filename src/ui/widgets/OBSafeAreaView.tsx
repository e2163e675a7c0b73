import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { AppColors } from "#/ui/theme/AppColors";

type Props = {
  /** Keeps clear of the status bar; false keeps clear of the lower edge instead. */
  top?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Keeps its children clear of one edge of the screen. Without children it is a block as high as that edge. */
export function OBSafeAreaView({ top = true, style = { backgroundColor: AppColors.TRANSPARENT }, children }: Props) {
  const insets = useSafeAreaInsets();
  return <View style={[top ? { paddingTop: insets.top } : { paddingBottom: insets.bottom }, style]}>{children}</View>;
}
