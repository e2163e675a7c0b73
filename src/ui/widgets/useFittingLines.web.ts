import { type RefObject, useLayoutEffect } from "react";
import type { View } from "react-native";

/**
 * Makes a field of several lines as high as its text, where styles cannot: Safari knows `field-sizing` from version 26.2
 * on, Firefox from 152 on. Measures at each drawing of the field, which a change of the window's size brings too.
 */
export function useFittingLines(field: RefObject<View | null>) {
  useLayoutEffect(() => {
    if (CSS.supports("field-sizing", "content")) return;
    const text = (field.current as unknown as HTMLElement).querySelector("textarea");
    if (!text) return;
    text.style.height = "0";
    text.style.height = `${text.scrollHeight}px`;
  });
}
