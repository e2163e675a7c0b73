import type { Id } from "#/core/model/Id";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { catalogRepository } from "#/features/catalogue/data/catalogRepository";
import { shoppingCartRepository } from "../data/shoppingCartRepository";
import type { TolUnavailableLine } from "../model/TolShoppingCart";

/** Takes a product out of the cart that can no longer be bought. */
export const asUserDeleteNotPurchasableProduct = (id: Id, repositories = { shoppingCartRepository }) =>
  repositories.shoppingCartRepository.deleteNotPurchasableProduct(id);

/** Tells the member which products were removed as the delivery zone does not have them. */
export const showErrorModalWhenProductsAutoRemove = (iUnavailableLines: TolUnavailableLine[]) =>
  navigate(EModalConstants.OBADD_PRODUCTS_INTO_LIST_MODAL, { products: [], iUnavailableLines });

type Query = Parameters<typeof catalogRepository.getProductAlternatives>[0];

/** Products that can take the place of one that is sold out, page by page. */
export const asUserGetProductAlternativesByCode = (query: Query, repositories = { catalogRepository }) =>
  repositories.catalogRepository.getProductAlternatives(query);
