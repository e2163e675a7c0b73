import { ECouponImportType } from "./ECouponImportType";

/** Reads a discount's kind from the member service's marks; nothing for an unknown one. Percent goes first. */
export function importTypeOf(...marks: (string | undefined)[]): ECouponImportType | undefined {
  if (marks.some((mark) => mark === "%" || mark === "P")) return ECouponImportType.PERCENT;
  return marks.some((mark) => mark === "€" || mark === "N") ? ECouponImportType.FIXED : undefined;
}
