import { EScreenConstants } from "./EScreenConstants";
import { navigate } from "./navigationRef";

/** Opens the online store's first page, from anywhere in the app. */
export const goToStoreShowcaseScreen = () =>
  navigate(EScreenConstants.HOME_TAB_STACK, {
    screen: EScreenConstants.STORE_IN_TAB_STACK,
    params: { screen: EScreenConstants.STORE_MAIN_SHOWCASE_SCREEN },
  });
