import type { Id } from "#/core/model/Id";
import { catalogRepository } from "#/features/catalogue/data/catalogRepository";
import { shoppingCartRepository } from "../data/shoppingCartRepository";

/** Takes a product out of the cart that can no longer be bought. */
export const asUserDeleteNotPurchasableProduct = (id: Id, repositories = { shoppingCartRepository }) =>
  repositories.shoppingCartRepository.deleteNotPurchasableProduct(id);

type Query = Parameters<typeof catalogRepository.getProductAlternatives>[0];

/** Products that can take the place of one that is sold out, page by page. */
export const asUserGetProductAlternativesByCode = (query: Query, repositories = { catalogRepository }) =>
  repositories.catalogRepository.getProductAlternatives(query);
