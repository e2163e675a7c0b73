import type { EScreenConstant } from "#/core/navigation/EScreenConstants";
import type { Load } from "./Load";

/** Screens of the online store that open above its tab, and elsewhere above everything. */
export const storeScreens = {
  ShoppingCarScreen: () => require("#/features/cart/screens/ShoppingCarScreen/ShoppingCarScreen").ShoppingCarScreen,
  SearchProductsScreen: () =>
    require("#/features/catalogue/screens/SearchProductsScreen/SearchProductsScreen").SearchProductsScreen,
  CategorySearchResultListScreen: () =>
    require("#/features/catalogue/screens/CategorySearchResultListScreen/CategorySearchResultListScreen")
      .CategorySearchResultListScreen,
  CouponsAndDiscountsScreen: () =>
    require("#/features/checkout/screens/CouponsDiscountsScreen/CouponsDiscountsScreen").CouponsDiscountsScreen,
} satisfies Partial<Record<EScreenConstant, Load>>;
