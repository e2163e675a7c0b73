import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

type Props = {
  /** Leaves only the direction and the vertical centring. */
  resetDefaultStyles?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function RowStructure({ resetDefaultStyles = false, style, children }: Props) {
  return <View style={[styles.row, !resetDefaultStyles && styles.spread, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  spread: { width: "100%", justifyContent: "space-between", paddingVertical: 10 },
});
