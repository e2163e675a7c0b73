import { useLayoutEffect, useRef } from "react";
import { Text, type TextProps } from "react-native";
import { useAppSize } from "#/ui/layout/useAppSize";

/** A line that shrinks a little before it is cut. Browsers do not see to that themselves. */
export function FittedText({ minimumFontScale = 0.8, ...text }: TextProps) {
  const line = useRef<Text>(null);
  // Measures again when the app's width changes.
  useAppSize();
  useLayoutEffect(() => {
    const element = line.current as unknown as HTMLElement;
    // Most lines fit, and are only measured: without writing in between, the page is laid out once for all of them.
    if (element.style.zoom) element.style.zoom = "";
    const content = document.createRange();
    content.selectNodeContents(element);
    const room = element.getBoundingClientRect().width / content.getBoundingClientRect().width;
    // A little to spare: the last hair's breadth already counts as too long.
    if (room < 1) element.style.zoom = String(Math.max(room * 0.99, minimumFontScale));
  });
  return <Text ref={line} {...text} numberOfLines={1} />;
}
