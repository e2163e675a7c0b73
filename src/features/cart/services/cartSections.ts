import type { Id } from "#/core/model/Id";
import { AppStore } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import type { CartRow, TolShoppingCart } from "../model/TolShoppingCart";

/** The products of one category, or those that can no longer be bought. */
export interface CartSection {
  id: Id;
  name: string;
  iconUrl?: string;
  order: number;
  products: number[];
  data: CartRow[];
}

/** The cart by categories, in the store's order. Leaves out what the user has just removed and the store still has. */
export function transformProductsFormattedForWorkInSectionList(cart?: TolShoppingCart): CartSection[] {
  const { products = [], sorts, notPurchasable } = cart?.productsData ?? {};
  if (!sorts?.category) return [];
  const { selectedProductsInfo } = AppStore.getState().ShoppingCarReducer;
  const lines = new Map(products.map((line) => [line.product.id, line]));
  const sections: CartSection[] = sorts.category.map((category) => ({
    ...category,
    data: category.products.flatMap((id) => (selectedProductsInfo[id]?.quantity && lines.get(id)) || []),
  }));
  const gone = {
    id: 0,
    name: TR(I18nConstants.TR_PRODUCTOS_NO_DISPONIBLES),
    iconUrl: "",
    products: [],
    order: 99,
    data: notPurchasable ?? [],
  };
  return [...sections, gone].filter(({ data }) => data.length > 0);
}
