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

/** In the browser the space bar presses what a person chooses with it; the library sees to buttons alone. */
const spaceBar = Platform.OS === "web" && {
  onKeyDown(event: KeyboardEvent) {
    const control = event.currentTarget as HTMLElement;
    const isChoice = ["radio", "checkbox", "tab"].includes(control.getAttribute("role") ?? "");
    if (event.key !== " " || event.target !== control || !isChoice) return;
    event.preventDefault();
    if (!event.repeat) control.click();
  },
};

/** What every control of the app stands on: it fades at once while pressed, without ripple. */
export function Touchable({ activeOpacity = 0.5, hitSlop = 0, style, children, ...pressable }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...spaceBar}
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
