import { AppStore } from "#/core/state/AppStore";
import { ECategoriesType } from "../model/ECategoriesType";
import { EProductListCardStyle } from "../model/EProductListCardStyle";
import { getFilterCodeByLandingFilter, type Landing } from "../model/LandingCode";
import { OrderTypeConstants } from "../model/OrderTypeConstants";
import type { ShoppingCategory } from "../model/ShoppingCategory";
import type { VisualizationListType } from "../model/VisualizationListType";
import { openProductList } from "./openCatalogue";

const { SEARCHER_ORDER_ID } = OrderTypeConstants;

/** Shows what a search has chosen, above any result list that is open. `category` is the one chosen last. */
export function goToResultProductScreenFromSearch(
  query?: string,
  categories?: ShoppingCategory[],
  category?: ShoppingCategory,
  landing?: Landing,
  listType?: VisualizationListType,
) {
  const { types } = AppStore.getState().TolMasterDataReducer;
  const isGroup = category?.type === ECategoriesType.GROUP_TYPE;
  const initialFilters = {
    orderId: query && types.some(({ id }) => id === SEARCHER_ORDER_ID) ? SEARCHER_ORDER_ID : undefined,
    showRecommendations: true,
    query: query || undefined,
    ...getFilterCodeByLandingFilter(landing),
    category: (!isGroup && categories?.map(({ id }) => id).join(",")) || undefined,
    group: isGroup ? String(category.id) : undefined,
  };
  const title = category?.nombre || landing?.name || query || "";
  openProductList({ title, initialFilters, listType }, { isPushed: true });
}

/** Opens the search screen with these parameters: what it finds goes into the cart, or on a shopping list. */
export const searchForCart = {
  onFinishSearch: goToResultProductScreenFromSearch,
  cardType: EProductListCardStyle.ADD_PRODUCT_INTO_CAR,
};
export const searchForList = { ...searchForCart, cardType: EProductListCardStyle.ADD_PRODUCT_INTO_LIST };
