import { type EModalConstant, EModalConstants } from "#/core/navigation/EModalConstants";
import { type EScreenConstant, EScreenConstants } from "#/core/navigation/EScreenConstants";

/** Screens that stand in other navigators than the main stack, most of them inside one of its screens. */
const elsewhere = [
  EScreenConstants.MAIN_STACK,
  EScreenConstants.HOME_SCREEN,
  EScreenConstants.STORE_IN_TAB_STACK,
  EScreenConstants.MY_OFFERS_TAB_STACK,
  EScreenConstants.MY_SHOPPING_LISTS_SCREEN,
  EScreenConstants.PROFILE_SCREEN,
  EScreenConstants.STORE_MAIN_SHOWCASE_SCREEN,
  EScreenConstants.MIS_FAVORITOS_SCREEN,
  EScreenConstants.MIS_CUPONES_AHORRO_SCREEN,
  EScreenConstants.PRODUCT_DETAIL_SCREEN,
  EScreenConstants.MULTI_SEARCH_RESULTS_SCREEN,
  EScreenConstants.MAINTENANCE_SCREEN,
] as const;

type MainScreenName = Exclude<EScreenConstant, (typeof elsewhere)[number]>;
type ModalName = Exclude<EModalConstant, typeof EModalConstants.INFO_TEXT_MODAL_RESTYLED>;
export type AppRoute = MainScreenName | ModalName;

export const mainScreenNames = Object.values(EScreenConstants).filter(
  (name): name is MainScreenName => !(elsewhere as readonly string[]).includes(name),
);
export const modalNames = Object.values(EModalConstants).filter(
  (name): name is ModalName => name !== EModalConstants.INFO_TEXT_MODAL_RESTYLED,
);
