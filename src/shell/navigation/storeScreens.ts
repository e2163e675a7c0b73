import type { EScreenConstant } from "#/core/navigation/EScreenConstants";
import type { Load } from "./Load";

/** Screens that open inside the online store's tab, above the tab bar, and elsewhere in the main stack. */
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
