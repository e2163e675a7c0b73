/** Puts the values in the places of "%s", in order; "%%" becomes one "%". An amount keeps its € on the same line. */
export function fillText(text: string, values: readonly (string | number)[]) {
  let next = 0;
  const filled = text.replace(/%[s%]/g, (mark) => (mark === "%%" ? "%" : String(values[next++] ?? "")));
  return filled.replace(/(\d) €/g, "$1\u00a0€");
}
