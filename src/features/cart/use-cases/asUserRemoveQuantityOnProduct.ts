import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { AppStore } from "#/core/state/AppStore";
import { addQuantities } from "../model/quantitySteps";
import type { CartProduct } from "../model/TolShoppingCart";
import { updateProductInfo } from "../services/cartEdits";

const { QUITAR_PRODUCTO_DEL_CARRITO_SELECTOR, RESTAR_PRODUCTO_AL_CARRITO } = AnalyticsEvents.CARRITO;

/** Takes one step of a product out of the cart, and the product with the last one. */
export function asUserRemoveQuantityOnProduct(product?: CartProduct) {
  if (!product?.priceData) return;
  const { intervalUnit, minimumUnit } = product.priceData;
  const held = AppStore.getState().ShoppingCarReducer.selectedProductsInfo[product.id];
  const rest = addQuantities(held?.quantity ?? 0, -intervalUnit);
  const quantity = rest < 0 || rest < minimumUnit ? 0 : rest;

  updateProductInfo(product, quantity, held?.remarks ?? product.remarks);
  const event = quantity === 0 ? QUITAR_PRODUCTO_DEL_CARRITO_SELECTOR : RESTAR_PRODUCTO_AL_CARRITO;
  event.eventTrack();
  AnalyticsUtils.logRemoveFromCart(product, quantity);
}
