import type { TolShoppingCart } from "./TolShoppingCart";

/**
 * Leaves out the undeliverable lines that do not say which product they are. Refuses what is no cart: on the screens it
 * would look like an empty one.
 */
export function parseShoppingCart<Cart extends TolShoppingCart>(cart: Cart): Cart {
  if (!cart?.productsData) throw new Error("The answer is no cart");
  const { unavailableLines } = cart.productsData;
  if (!unavailableLines) return cart;
  return { ...cart, productsData: { ...cart.productsData, unavailableLines: unavailableLines.filter(({ id }) => id) } };
}
