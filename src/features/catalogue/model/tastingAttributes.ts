import { EProductAttributeCode } from "./EProductAttributeCode";
import type { TolProduct, TolProductAttribute } from "./TolProduct";

const { TYPE, TASTE, SMELL, BREEDING, REGION, PAIRING, FORMAT, WINE_GRAPE, WINE_VISUAL } = EProductAttributeCode;
const IN_ORDER = [TYPE, TASTE, SMELL, BREEDING, REGION, PAIRING, FORMAT, WINE_GRAPE, WINE_VISUAL];

export function getValueFromAttribute({ languages }: TolProductAttribute): string[] {
  const values = languages?.[0]?.values;
  return values?.[0] ? values : [];
}

/** A wine's tasting notes by attribute code, in the order in which they are shown. */
export function getExtractedTastingDataForProduct(product?: TolProduct): Record<string, string[]> {
  const held = new Map<string, string[]>();
  for (const attribute of product?.productData?.attributes ?? []) {
    const values = getValueFromAttribute(attribute);
    if (values.length) held.set(attribute.code, values);
  }
  return Object.fromEntries(
    IN_ORDER.flatMap((code) => {
      const values = held.get(code);
      return values ? [[code, values]] : [];
    }),
  );
}
