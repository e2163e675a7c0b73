import { useEffect } from "react";
import { AccessibilityInfo, Platform, Text, type TextProps } from "react-native";

/** A text that screen readers read out when it appears or changes, such as an error. iOS has to be told each time. */
export function LiveText({ children, ...text }: TextProps & { children: string }) {
  useEffect(() => {
    if (Platform.OS !== "ios" || !children.trim()) return;
    // After what is being read already, such as the error of the field above.
    AccessibilityInfo.announceForAccessibilityWithOptions(children, { queue: true });
  }, [children]);
  return (
    <Text accessibilityLiveRegion="polite" {...text}>
      {children}
    </Text>
  );
}
