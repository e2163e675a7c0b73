import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import type { AnalyticsEvent } from "#/core/analytics/AnalyticsTracker";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EmpathyQueryAnalytics } from "#/core/analytics/EmpathyQueryAnalytics";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { roundQuantity } from "#/features/catalogue/model/roundQuantity";
import { haveProductNotes } from "#/features/catalogue/model/TolProduct";
import type { ListPlacement } from "#/features/catalogue/model/VisualizationListType";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBToast } from "#/ui/toast/OBToast";
import { takeFrom } from "../model/quantities";
import type { CartProduct } from "../model/TolShoppingCart";
import { updateProductInfo, withCart } from "../services/cartEdits";

const { QUITAR_PRODUCTO_DEL_CARRITO_SELECTOR, RESTAR_PRODUCTO_AL_CARRITO } = AnalyticsEvents.CARRITO;

/** Adds one step of a product to the cart, from its smallest quantity up to its largest. */
export function asUserAddQuantityOnProduct(product: CartProduct, placement?: ListPlacement) {
  if (!product.priceData) return;
  const { intervalUnit, minimumUnit, maximumUnit } = product.priceData;
  const held = AppStore.getState().ShoppingCarReducer.selectedProductsInfo[product.id];
  const current = held?.quantity ?? 0;

  let quantity = roundQuantity(current + intervalUnit);
  if (quantity < minimumUnit) quantity = minimumUnit;
  else if (quantity > maximumUnit) {
    OBToast.show(TR(I18nConstants.TR_MAXIMO_NUMERO_DE_PRODUCTS_ALCANZADO));
    quantity = maximumUnit;
  }
  updateProductInfo(product, quantity, held?.remarks ?? product.remarks, placement);
  if (current === 0 && quantity > 0) EmpathyQueryAnalytics.logAdd2Card(product).catch(() => {});
}

const isInCart = ({ id }: CartProduct) => id in AppStore.getState().ShoppingCarReducer.selectedProductsInfo;

/**
 * Adds one step of a product. With the first one it asks how the counter is to prepare the product, if it takes notes.
 */
export function addProductOrOpenNotesModal(
  product?: CartProduct,
  event: AnalyticsEvent = AnalyticsEvents.CARRITO.ANYADIR_PRODUCTO_AL_CARRITO,
  placement?: ListPlacement,
) {
  if (!product) return;
  withCart(() => {
    const isNew = !isInCart(product);
    asUserAddQuantityOnProduct(product, placement);
    // If the product was refused a message is open, which another screen would close.
    if (!isNew || !isInCart(product)) return;
    if (haveProductNotes(product)) navigate(EScreenConstants.OBADD_PRODUCT_NOTES_MODAL, { product });
    else if (product.remarks) navigate(EScreenConstants.OBADD_PRODUCT_NOTES_MODAL, { productId: product.id });
  });
  event.eventTrack();
}

/** Removes one step of a product from the cart, and with the last one the product itself. */
export function asUserRemoveQuantityOnProduct(product?: CartProduct) {
  if (!product?.priceData) return;
  const held = AppStore.getState().ShoppingCarReducer.selectedProductsInfo[product.id];
  const quantity = takeFrom(product, held?.quantity ?? 0, product.priceData.intervalUnit);

  updateProductInfo(product, quantity, held?.remarks ?? product.remarks);
  const event = quantity === 0 ? QUITAR_PRODUCTO_DEL_CARRITO_SELECTOR : RESTAR_PRODUCTO_AL_CARRITO;
  event.eventTrack();
  AnalyticsUtils.logRemoveFromCart(product, quantity);
}
