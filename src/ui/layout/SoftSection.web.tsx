import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useReducedMotion } from "./reducedMotion";

type Props = { isOpen: boolean; children?: ReactNode };

/** A section that may open while its page is shown. Styles alone move what lies below it. */
export function SoftSection({ isOpen, children }: Props) {
  const [wasOpen] = useState(isOpen);
  const isStill = useReducedMotion();
  return isOpen ? <View style={!wasOpen && !isStill && styles.opening}>{children}</View> : null;
}

const styles = StyleSheet.create({
  opening: {
    animationKeyframes: [{ from: { opacity: 0, maxHeight: 0 }, to: { opacity: 1, maxHeight: 500 } }],
    animationDuration: "300ms",
    animationTimingFunction: "ease-in-out",
  } as object,
});
