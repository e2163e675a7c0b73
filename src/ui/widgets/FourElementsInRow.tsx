import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

type Props = {
  /** Takes the free width of its row. */
  leftUp?: ReactNode;
  rightUp?: ReactNode;
  leftBottom?: ReactNode;
  /** Stands at the right end of its row. */
  rightBottom?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export function FourElementsInRow({ leftUp, rightUp, leftBottom, rightBottom, style }: Props) {
  return (
    <View style={style}>
      <View style={styles.row}>
        <View style={styles.wide}>{leftUp}</View>
        {rightUp}
      </View>
      <View style={styles.row}>
        {leftBottom}
        <View style={[styles.wide, styles.atTheEnd]}>{rightBottom}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  wide: { flex: 1 },
  atTheEnd: { alignItems: "flex-end" },
});
