import { inEuros } from "#/ui/format/inEuros";
import { getProductUnitPrice } from "../model/productPrices";
import type { TolProduct } from "../model/TolProduct";

/** The price of a kilogram, litre or piece, such as "2,50 € / kg"; empty where the store does not tell it. */
export function getPriceByUnit(product?: TolProduct): string {
  if (!product) return "";
  const { priceUnit, offerPriceUnit, unitPriceUnitType } = getProductUnitPrice(product);
  if (!unitPriceUnitType || priceUnit === undefined || offerPriceUnit === undefined) return "";
  return `${inEuros(offerPriceUnit || priceUnit)} / ${unitPriceUnitType}`;
}
