import type { ReactNode } from "react";
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from "react-native";

export type AboveKeyboardProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** Ends at the keyboard's upper edge while that is open. */
export const AboveKeyboard = (props: AboveKeyboardProps) => <KeyboardAvoidingView behavior="padding" {...props} />;
