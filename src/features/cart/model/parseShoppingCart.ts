import type { TolShoppingCart } from "./TolShoppingCart";

/** Leaves out the undeliverable lines that do not say which product they are. */
export function parseShoppingCart(cart: TolShoppingCart): TolShoppingCart {
  const lines = cart.productsData?.unavailableLines;
  if (!lines) return cart;
  return { ...cart, productsData: { ...cart.productsData, unavailableLines: lines.filter(({ id }) => id) } };
}
