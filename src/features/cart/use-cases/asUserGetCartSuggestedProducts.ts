import { AppStore } from "#/core/state/AppStore";
import { catalogRepository } from "#/features/catalogue/data/catalogRepository";

/** Products that the member may like and does not have in the cart. */
export async function asUserGetCartSuggestedProducts(repositories = { catalogRepository }) {
  const products = await repositories.catalogRepository.getUserProductsSuggested();
  const { selectedProductsInfo } = AppStore.getState().ShoppingCarReducer;
  return products.filter(({ id }) => !selectedProductsInfo[id]);
}
