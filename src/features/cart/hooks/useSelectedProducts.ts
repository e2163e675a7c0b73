import { useAppSelector } from "#/core/state/AppStore";

/** The cart as the online store answered last. */
export const useSelectedProducts = () => useAppSelector((state) => state.ShoppingCarReducer.selectedProducts);
