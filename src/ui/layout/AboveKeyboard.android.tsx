import { useEffect, useState } from "react";
import { Keyboard, KeyboardAvoidingView } from "react-native";
import type { AboveKeyboardProps } from "./AboveKeyboard";

/** Off once the keyboard has closed: Android then reports a lower screen, and a gap as high as its bars would stay. */
export function AboveKeyboard(props: AboveKeyboardProps) {
  const [isOpen, setIsOpen] = useState(() => Keyboard.isVisible());
  useEffect(() => {
    const listeners = [
      Keyboard.addListener("keyboardDidShow", () => setIsOpen(true)),
      Keyboard.addListener("keyboardDidHide", () => setIsOpen(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return <KeyboardAvoidingView behavior="padding" enabled={isOpen} {...props} />;
}
