import { roundQuantity } from "#/features/catalogue/model/roundQuantity";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import type { OrderDetailEntity } from "#/features/orders/model/OrderEntity";
import type { TolShoppingCart } from "./TolShoppingCart";

/** How much there is of each product, by product id. */
export type Quantities = Record<string, number>;

export const quantitiesOfCart = (cart?: TolShoppingCart): Quantities =>
  Object.fromEntries((cart?.productsData?.products ?? []).map((line) => [line.product.id, line.quantityData.quantity]));

export const quantitiesOfOrder = ({ detail }: OrderDetailEntity): Quantities =>
  Object.fromEntries(
    detail.productCategories.flatMap(({ products }) => products.map((line) => [line.product.id, line.quantity])),
  );

/** What is left of a quantity when some is taken out; 0 if the rest is less than the smallest quantity sold. */
export function takeFrom({ priceData }: Pick<TolProduct, "priceData">, quantity: number, taken = 0) {
  const rest = roundQuantity(quantity - taken);
  return rest < 0 || rest < priceData.minimumUnit ? 0 : rest;
}

/**
 * Whether this is still the cart that was ordered. The member may have changed it since; if most of it has gone, it is
 * a new one.
 */
export function isCartOf(ordered: Quantities, cart: Quantities) {
  const ids = Object.keys(ordered);
  return ids.filter((id) => (cart[id] ?? 0) >= ordered[id]).length * 2 > ids.length;
}
