import { type RefObject, useEffect } from "react";
import type { View } from "react-native";

/** Enter and the space bar press what has the focus. In a text field they type, and are let through. */
const isPress = ({ key, target }: KeyboardEvent) =>
  (key === "Enter" || key === " ") && !(target as HTMLElement).matches("input, textarea");

/** Keeps the keyboard, like touches, from pressing what a view covers: the controls beside it in its parent. */
export function useKeyCover(cover: RefObject<View | null>, isShown: boolean) {
  useEffect(() => {
    const parent = isShown && (cover.current as unknown as HTMLElement).parentElement;
    if (!parent) return;
    const keepAway = (event: KeyboardEvent) => {
      if (!isPress(event)) return;
      event.preventDefault();
      event.stopPropagation();
    };
    parent.addEventListener("keydown", keepAway, true);
    return () => parent.removeEventListener("keydown", keepAway, true);
  }, [cover, isShown]);
}
