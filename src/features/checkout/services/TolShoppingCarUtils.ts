import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { asyncAddProducts } from "#/features/cart/services/addProducts";
import {
  addProductIntoShoppingCart,
  canAddProductsIntoCard,
  changeProductQuantity,
  ERROR_NO_POSTAL_CODE,
  makeRequest,
  removeProductFromShoppingCart,
  updateProductInfo,
} from "#/features/cart/services/cartEdits";
import { refreshShoppingCart, removeAllItems, silentRefreshShoppingCart } from "#/features/cart/services/storedCart";
import { removeLocalItems } from "#/features/cart/services/unsentEdits";
import { showErrorModalWhenProductsAutoRemove } from "#/features/cart/use-cases/goneProducts";
import { addProductOrOpenNotesModal } from "#/features/cart/use-cases/quantitySteps";
import { checkout } from "./checkout";
import { transformParametersToHtml } from "./transformParametersToHtml";

/** All functions that change or order the cart, under one name. */
const service = {
  ERROR_NO_POSTAL_CODE,
  addProductIntoShoppingCart,
  addProductOrOpenNotesModal,
  asyncAddProducts,
  canAddProductsIntoCard,
  changeProductQuantity,
  checkout,
  makeRequest,
  refreshShoppingCart,
  removeAllItems,
  removeLocalItems,
  removeProductFromShoppingCart,
  showErrorModalWhenProductsAutoRemove,
  silentRefreshShoppingCart,
  transformParametersToHtml,
  updateProductInfo,

  resetBuyOptions() {
    AppStore.dispatch(ShoppingCarReducerSliceActions.resetBuyOptions());
  },
};

export const TolShoppingCarUtils = { getInstance: () => service };
