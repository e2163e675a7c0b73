import type { Id } from "#/core/model/Id";
import { shoppingCartRepository } from "../data/shoppingCartRepository";

/** Takes a product out of the cart that can no longer be bought. */
export const asUserDeleteNotPurchasableProduct = (id: Id, repositories = { shoppingCartRepository }) =>
  repositories.shoppingCartRepository.deleteNotPurchasableProduct(id);
