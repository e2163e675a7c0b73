import type { View } from "react-native";

/** Takes the keyboard to what has just opened; Escape closes it. The returned function takes the keyboard back. */
export function focusWhileOpen(view: View, close: () => void) {
  const element = view as unknown as HTMLElement;
  const opener = document.activeElement as HTMLElement;
  const onKeyDown = ({ key }: KeyboardEvent) => key === "Escape" && close();
  element.tabIndex = -1;
  element.focus({ preventScroll: true });
  element.addEventListener("keydown", onKeyDown);
  return () => {
    element.removeEventListener("keydown", onKeyDown);
    const { activeElement, body } = document;
    if (activeElement === body || element.contains(activeElement)) opener.focus({ preventScroll: true });
  };
}
