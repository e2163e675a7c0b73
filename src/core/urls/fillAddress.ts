import type { UrlValue } from "./addressOn";

/** Fills the places that an address of `ApiUrls` leaves open, "%s" or ":name", in their order. */
export function fillAddress(address: string, ...values: UrlValue[]) {
  const left = [...values];
  return address.replace(/%s|:[a-z]+/gi, () => encodeURIComponent(left.shift() ?? ""));
}
