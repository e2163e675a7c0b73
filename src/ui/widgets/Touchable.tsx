import type { ReactNode } from "react";
import {
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";

export type TouchableProps = Omit<PressableProps, "style" | "children" | "hitSlop"> & {
  /** Opacity of the content while the finger is down. */
  activeOpacity?: number;
  /** Points by which the touch area reaches beyond the frame. */
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** What every control of the app stands on: it fades at once while pressed, without ripple. */
export function Touchable({ activeOpacity = 0.5, hitSlop = 0, style, children, ...pressable }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...pressable}
      hitSlop={hitSlop}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {/* The browser knows no `hitSlop`: an invisible layer behind the content reaches out instead. */}
      {Platform.OS === "web" && hitSlop > 0 && <View style={[StyleSheet.absoluteFill, { margin: -hitSlop }]} />}
      {children}
    </Pressable>
  );
}
