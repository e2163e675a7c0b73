/** Whether the keyboard has led to a control; on phones it never does. */
export const isFocusedByKey = (target: unknown) =>
  Boolean((target as Partial<HTMLElement> | null)?.matches?.(":focus-visible"));

/**
 * The `onFocus` of rows that scroll sideways. The browser alone scrolls only until the edge of the focused control
 * shows, and leaves its text and its focus ring out of sight.
 */
export function showWhatHasFocus({ target }: { target: unknown }) {
  if (isFocusedByKey(target)) (target as HTMLElement).scrollIntoView({ block: "nearest", inline: "nearest" });
}

/**
 * A `ref` for two views that replace each other. If the old one had the keyboard's focus, the last button of the new
 * one gets it. The browser would otherwise begin again at the top of the page.
 */
export function handFocusOn() {
  let box: HTMLElement | null = null;
  let isDue = false;
  return (view: unknown) => {
    if (!view) isDue = isFocusedByKey(box?.querySelector?.(":focus") ?? box);
    box = view as HTMLElement | null;
    if (!box || !isDue) return;
    isDue = false;
    ([...box.querySelectorAll("button")].at(-1) ?? box).focus();
  };
}
