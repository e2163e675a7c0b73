import type { TolProduct } from "./TolProduct";

/** Of several prices of a kind the last one counts. */
const priceOf = (kind: "PRICE" | "OFFER_PRICE", { priceData }: TolProduct) =>
  priceData?.prices?.findLast(({ id, value }) => id === kind && value)?.value;

/** In euros; 0 where there is no such price. */
export const getProductPrice = (product: TolProduct) => ({
  price: priceOf("PRICE", product)?.centAmount ?? 0,
  offerPrice: priceOf("OFFER_PRICE", product)?.centAmount ?? 0,
});

/** In euros for a unit such as a kilogram. 0 without such a price; undefined if it is not given for a unit. */
export function getProductUnitPrice(product: TolProduct) {
  const unitPriceOf = (kind: "PRICE" | "OFFER_PRICE") => {
    const price = priceOf(kind, product);
    return price ? price.centUnitAmount : 0;
  };
  return {
    priceUnit: unitPriceOf("PRICE"),
    offerPriceUnit: unitPriceOf("OFFER_PRICE"),
    unitPriceUnitType: product.priceData?.unitPriceUnitType,
  };
}
