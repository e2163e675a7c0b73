/** Whether the keyboard has led to a control; on phones it never does. */
export const isFocusedByKey = (target: unknown) =>
  Boolean((target as Partial<HTMLElement>).matches?.(":focus-visible"));

/**
 * For rows that scroll sideways, as their `onFocus`: a browser scrolls no further than to the first strip of a control,
 * and its words and the mark of focus stay out of sight.
 */
export function showWhatHasFocus({ target }: { target: unknown }) {
  if (isFocusedByKey(target)) (target as HTMLElement).scrollIntoView({ block: "nearest", inline: "nearest" });
}
