import type { EScreenConstant } from "#/core/navigation/EScreenConstants";
import { type Load, open } from "./openRoute";

/** The five tabs of the home, in the order of the bar. */
export const homeTabs = {
  HomeScreen: open,
  STORE_IN_TAB_STACK: open,
  MyOffersTabStack: open,
  MyShoppingListsScreen: open,
  ProfileScreen: () => require("#/features/account/screens/ProfileScreen/ProfileScreen").ProfileScreen,
} satisfies Partial<Record<EScreenConstant, Load>>;
