import type { ReactNode } from "react";
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from "react-native";

export type AboveKeyboardProps = {
  /** Holds a web page. On iPhones that makes room for the keyboard by itself: here it would have twice the room. */
  holdsPage?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Ends at the keyboard's upper edge while that is open. */
export const AboveKeyboard = ({ holdsPage, ...view }: AboveKeyboardProps) => (
  <KeyboardAvoidingView behavior="padding" enabled={!holdsPage} {...view} />
);
