/** Puts the values in the places of "%s", in order; "%%" becomes one "%". */
export function fillText(text: string, values: readonly (string | number)[]) {
  let next = 0;
  return text.replace(/%[s%]/g, (mark) => (mark === "%%" ? "%" : String(values[next++] ?? "")));
}
