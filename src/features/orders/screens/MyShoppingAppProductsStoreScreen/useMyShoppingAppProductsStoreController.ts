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

/** Ends the adding with its screen, which is drawn anew in another language without having left. */
function endWithScreen() {
  if (!isForPlacedOrder() || isInMainStack(EScreenConstants.MY_SHOPPING_APP_PRODUCTS_STORE_SCREEN)) return;
  ApModeService.getInstance()
    .desactivateApMode()
    .catch(() => {});
}

export function useMyShoppingAppProductsStoreController() {
  const listController = useProductList({});
  useEffect(() => endWithScreen, []);

  // Whatever leads past this screen loses what was gathered: a button or a gesture, a banner, a link, a message.
  usePreventRemove(Boolean(useAppModeOrder()), ({ data: { action } }) => {
    const leave = () => navigationRef.dispatch(action);
    const isNewStart = action.type === "RESET";
    const isOrdered = isRouteActive(EModalConstants.END_SHOPPING_MODAL);
    // Who has just said that they leave is not asked again: the screen hears of it with its next drawing.
    if (!isForPlacedOrder() || isNewStart || isOrdered) leave();
    else if (action.type === "NAVIGATE") {
      // The message that leads elsewhere has done its part.
      navigate(EScreenConstants.MAIN_STACK);
      navigate(EModalConstants.ADD_PRODUCT_EXIT_SECTION_MODAL, { leave });
    } else onGoBack();
  });

  return { listController, onGoBack, onOpenSearchScreen };
}
