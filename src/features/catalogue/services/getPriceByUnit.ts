import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { getProductUnitPrice } from "../model/productPrices";
import type { TolProduct } from "../model/TolProduct";

/** The price of a kilogram, litre or piece, such as "2,50 € / kg"; empty where the store does not tell it. */
export function getPriceByUnit(product?: TolProduct): string {
  if (!product) return "";
  const { priceUnit, offerPriceUnit, unitPriceUnitType } = getProductUnitPrice(product);
  if (!unitPriceUnitType || priceUnit === undefined || offerPriceUnit === undefined) return "";
  const price = TR(I18nConstants.TR_X_EURO_ACRON, CommonUtils.formatNumber(offerPriceUnit || priceUnit));
  return `${price} / ${unitPriceUnitType}`;
}
