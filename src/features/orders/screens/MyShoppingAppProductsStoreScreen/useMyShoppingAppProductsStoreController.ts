import { usePreventRemove } from "@react-navigation/native";
import { useEffect } from "react";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { isInMainStack, isRouteActive, navigate, navigationRef } from "#/core/navigation/navigationRef";
import { isForPlacedOrder } from "#/features/cart/api/cartQuery";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import { ApModeService } from "#/features/cart/services/ApModeService";
import { useProductList } from "#/features/catalogue/hooks/useProductListController";
import { searchForCart } from "#/features/catalogue/services/goToResultProductScreenFromSearch";

const onGoBack = () => navigate(EModalConstants.ADD_PRODUCT_EXIT_SECTION_MODAL);

const onOpenSearchScreen = () =>
  navigate(EScreenConstants.SEARCH_PRODUCTS_SCREEN, { ...searchForCart, autoSearchFocus: true });

/** Ends the adding once the screen has closed, and not when a change of language only mounts it again. */
function endWithScreen() {
  if (!isForPlacedOrder() || isInMainStack(EScreenConstants.MY_SHOPPING_APP_PRODUCTS_STORE_SCREEN)) return;
  ApModeService.getInstance()
    .desactivateApMode()
    .catch(() => {});
}

export function useMyShoppingAppProductsStoreController() {
  const listController = useProductList({});
  useEffect(() => endWithScreen, []);

  // Whatever leaves this screen loses the chosen products: a button, a gesture, a banner, a link or a message.
  usePreventRemove(Boolean(useAppModeOrder()), ({ data: { action } }) => {
    const leave = () => navigationRef.dispatch(action);
    const isNewStart = action.type === "RESET";
    const isOrdered = isRouteActive(EModalConstants.END_SHOPPING_MODAL);
    // A member who has just confirmed is not asked again: this screen learns of it only when it is drawn next.
    if (!isForPlacedOrder() || isNewStart || isOrdered) leave();
    else if (action.type === "NAVIGATE") {
      // Closes the message that was leading elsewhere.
      navigate(EScreenConstants.MAIN_STACK);
      navigate(EModalConstants.ADD_PRODUCT_EXIT_SECTION_MODAL, { leave });
    } else onGoBack();
  });

  return { listController, onGoBack, onOpenSearchScreen };
}
