import type { ReactNode } from "react";
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from "react-native";

export type AboveKeyboardProps = {
  /**
   * Holds a web page. On iPhones that makes room for the keyboard by itself, and would do so twice. On Android it does so
   * only from version 11 on, and only where the keyboard covers it.
   */
  holdsPage?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Ends at the keyboard's upper edge while that is open. */
export const AboveKeyboard = ({ holdsPage, ...view }: AboveKeyboardProps) => (
  <KeyboardAvoidingView behavior="padding" enabled={!holdsPage} {...view} />
);
