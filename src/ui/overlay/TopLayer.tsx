import { StyleSheet, View, type ViewProps } from "react-native";

type Props = ViewProps & {
  /** The reader's gesture, or the key, for leaving what is open. */
  onEscape?: () => void;
};

/** Lies over everything drawn before it: screen readers and the keyboard stay inside. */
export function TopLayer({ onEscape, style, ...view }: Props) {
  return (
    <View
      {...view}
      style={[StyleSheet.absoluteFill, style]}
      accessibilityViewIsModal
      onAccessibilityEscape={onEscape}
    />
  );
}
