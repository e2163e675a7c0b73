import { useEffect, useState } from "react";
import { Keyboard, View } from "react-native";
import type { AboveKeyboardProps } from "./AboveKeyboard";

/**
 * React Native's own view hears of the keyboard only when that opens. Android leaves it open under a dialog, whose
 * buttons would lie behind it.
 */
export function AboveKeyboard({ style, children }: AboveKeyboardProps) {
  const [keyboardTop, setKeyboardTop] = useState(() => Keyboard.metrics()?.screenY);
  const [bottom, setBottom] = useState(0);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) => setKeyboardTop(endCoordinates.screenY)),
      Keyboard.addListener("keyboardDidHide", () => setKeyboardTop(undefined)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return (
    <View
      style={[style, { paddingBottom: Math.max(0, bottom - (keyboardTop ?? bottom)) }]}
      onLayout={({ nativeEvent: { layout } }) => setBottom(layout.y + layout.height)}
    >
      {children}
    </View>
  );
}
