/** Whether the keyboard has led to a control; on phones it never does. */
export const isFocusedByKey = (target: unknown) =>
  Boolean((target as Partial<HTMLElement> | null)?.matches?.(":focus-visible"));

/**
 * For rows that scroll sideways, as their `onFocus`: a browser scrolls no further than to the first strip of a control,
 * and its words and the mark of focus stay out of sight.
 */
export function showWhatHasFocus({ target }: { target: unknown }) {
  if (isFocusedByKey(target)) (target as HTMLElement).scrollIntoView({ block: "nearest", inline: "nearest" });
}

/**
 * A `ref` for two views that take each other's place: the keyboard's focus goes on to the last button of the new one,
 * where a browser would begin again at the top of the page.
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
