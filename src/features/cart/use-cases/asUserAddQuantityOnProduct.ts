import { EmpathyQueryAnalytics } from "#/core/analytics/EmpathyQueryAnalytics";
import { AppStore } from "#/core/state/AppStore";
import type { ListPlacement } from "#/features/catalogue/model/VisualizationListType";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBToast } from "#/ui/toast/OBToast";
import { addQuantities } from "../model/quantitySteps";
import type { CartProduct } from "../model/TolShoppingCart";
import { updateProductInfo } from "../services/cartEdits";

/** Puts one step more of a product into the cart, from its smallest quantity up to its largest. */
export function asUserAddQuantityOnProduct(product: CartProduct, placement?: ListPlacement) {
  if (!product.priceData) return;
  const { intervalUnit, minimumUnit, maximumUnit } = product.priceData;
  const held = AppStore.getState().ShoppingCarReducer.selectedProductsInfo[product.id];
  const current = held?.quantity ?? 0;

  let quantity = addQuantities(current, intervalUnit);
  if (quantity < minimumUnit) quantity = minimumUnit;
  else if (quantity > maximumUnit) {
    OBToast.show(TR(I18nConstants.TR_MAXIMO_NUMERO_DE_PRODUCTS_ALCANZADO));
    quantity = maximumUnit;
  }
  updateProductInfo(product, quantity, held?.remarks ?? product.remarks, placement);
  if (current === 0 && quantity > 0) EmpathyQueryAnalytics.logAdd2Card(product).catch(() => {});
}
