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

/** "name=value" for each field that has a value, joined by "&": the form of a query and of a form's body. */
export const fieldsText = (
  fields: object,
  encode = (_name: string, value: unknown) => encodeURIComponent(String(value)),
) =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encode(name, value)}`)
    .join("&");

/** Fills the places that an address of `ApiUrls` leaves open, "%s" or ":name", in their order. */
export function fillAddress(address: string, ...values: UrlValue[]) {
  const left = [...values];
  return address.replace(/%s|:[a-z]+/gi, () => encodeURIComponent(left.shift() ?? ""));
}
