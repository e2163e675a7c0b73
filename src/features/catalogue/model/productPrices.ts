import type { TolProduct } from "./TolProduct";

/** Of several prices of a kind the last one counts. */
const priceOf = (kind: "PRICE" | "OFFER_PRICE", { priceData }: TolProduct) =>
  priceData?.prices?.findLast(({ id, value }) => id === kind && value)?.value;

/** In euros; 0 where there is no such price. */
export const getProductPrice = (product: TolProduct) => ({
  price: priceOf("PRICE", product)?.centAmount ?? 0,
  offerPrice: priceOf("OFFER_PRICE", product)?.centAmount ?? 0,
});

/** In euros for a unit such as a kilogram. */
export const getProductUnitPrice = (product: TolProduct) => ({
  priceUnit: priceOf("PRICE", product)?.centUnitAmount,
  offerPriceUnit: priceOf("OFFER_PRICE", product)?.centUnitAmount,
  unitPriceUnitType: product.priceData?.unitPriceUnitType,
});
