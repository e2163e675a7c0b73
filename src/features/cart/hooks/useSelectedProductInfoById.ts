import { useAppSelector } from "#/core/state/AppStore";

/** What the user sees of one product in the cart; nothing when it is not there. */
export const useSelectedProductInfoById = (id?: number) =>
  useAppSelector((state) => (id ? state.ShoppingCarReducer.selectedProductsInfo[id] : undefined));
