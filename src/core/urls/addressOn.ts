export type UrlValue = string | number | boolean | null | undefined;

/**
 * Makes a template tag for the addresses of one service. Each value put into the text becomes one path segment or
 * query value, whatever characters it holds; a missing value becomes an empty one.
 *
 *     const store = addressOn(() => "https://shop.example/api");
 *     store`/orders/${"a/b"}?size=${20}`; // https://shop.example/api/orders/a%2Fb?size=20
 */
export const addressOn =
  (base: () => string) =>
  (text: TemplateStringsArray, ...values: UrlValue[]): string =>
    base() + text.reduce((address, piece, i) => address + encodeURIComponent(values[i - 1] ?? "") + piece);
