import { useAppSelector } from "#/core/state/AppStore";

export const useHaveProductsInShoppingCar = () =>
  useAppSelector((state) => Object.keys(state.ShoppingCarReducer.selectedProductsInfo).length > 0);
