/*
 * Supplies the list details screen with its data and actions. While mounted it keeps the given
 * list as the selected one in the store, loads its products, and reads list, details and home
 * marks back from there. The actions read the store at the moment of the press, so they work with
 * current quantities and ticks rather than those of the last render.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate, navigatePush } from "#/core/navigation/navigationRef";
import { AppStore, useAppSelector } from "#/core/state/AppStore";
import { ProductOrigin } from "#/features/catalogue/model/ProductOrigin";
import { searchForList } from "#/features/catalogue/services/goToResultProductScreenFromSearch";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { linesOf } from "../../model/listContent";
import type { ShoppingList, ShoppingListLine } from "../../model/ShoppingList";
import { ShoppingListReducerSliceActions } from "../../model/ShoppingListReducer";
import { TolListUtils } from "../../services/TolListUtils";

const lists = TolListUtils.getInstance();

/** Makes this list the open one for as long as the screen is there: products found by a search go straight into it. */
function useOpenList(list: ShoppingList) {
  // An effect event sees the latest list without being a dependency, so a new object with the same
  // id doesn't close and reopen the list.
  const open = useEffectEvent(() => {
    // A failure here goes unreported, and the list is opened regardless.
    lists.loadIHaveAlreadyProductData().catch(() => {});
    lists.setSelectedList(list);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list opens anew
  useEffect(() => {
    open();
    return () => {
      // Runs on leaving and also before a list with another id opens. The ticks of all lists are
      // dropped, so none carries over to the next visit.
      lists.setSelectedList();
      AppStore.dispatch(ShoppingListReducerSliceActions.updateIWantToAddSelectedItems({ iWantToAddSelectedItems: {} }));
    };
  }, [list.id]);
}

/** Offers to add the ticked products to the cart, or all if none is ticked. Leaves out what the member has at home. */
function addToCart({ id: listId }: ShoppingList) {
  const { selectedListDetails, selectedListQuantity, iHaveSelectedItems, iWantToAddSelectedItems } =
    AppStore.getState().ShoppingListReducer;
  // Without loaded details there is nothing to add, and the screen is left.
  if (!selectedListDetails) return goBack();
  const owned = iHaveSelectedItems?.[listId] ?? {};
  const ticked = iWantToAddSelectedItems?.[listId] ?? {};
  // A product missing from the quantities gives undefined, which fails `> 0` and drops out just
  // like 0.
  const lines = linesOf(selectedListDetails)
    .map(({ product, remarks }) => ({ id: product.id, remark: remarks, quantity: selectedListQuantity[product.id] }))
    .filter(({ id, quantity }) => quantity > 0 && !(id in owned));
  const tickedLines = lines.filter(({ id }) => id in ticked);
  // Ticks count after owned products are gone. With rice, milk and bread listed and milk alone
  // ticked, milk is offered; if milk is also owned, no ticked line remains and rice and bread are
  // offered.
  const products = tickedLines.length ? tickedLines : lines;
  // If everything is owned or at 0, the press does nothing and isn't tracked.
  if (!products.length) return;
  navigate(EModalConstants.OBADD_PRODUCTS_INTO_LIST_MODAL, { products });
  AnalyticsEvents.CARRITO.IR_ANYADIR_AL_CARRITO_LISTA_DETALLES.eventTrack();
}

function openProduct({ product }: ShoppingListLine) {
  // The whole list goes along with the pressed product, and index tells where that product stands
  // in it, or -1 if it isn't there.
  const products = linesOf(AppStore.getState().ShoppingListReducer.selectedListDetails).map((line) => line.product);
  navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, {
    product,
    origin: ProductOrigin.LIST,
    productsArray: products,
    index: products.findIndex(({ id }) => id === product.id),
  });
}

const searchProducts = () => navigatePush(EScreenConstants.SEARCH_PRODUCTS_SCREEN, searchForList);

export function useListDetailsController(routeList: ShoppingList) {
  useOpenList(routeList);
  const { isLoading, isRefreshing, reload } = useLoad(
    () => lists.getListProducts(routeList),
    routeList.id,
    DialogUtils.showGeneralConnectionErrorModal,
  );
  const [isRemoving, setIsRemoving] = useState(false);
  // The effect that selects the list runs after the first render, so until then the list from the
  // route fills in. Afterwards the store's copy wins and shows later changes.
  const list = useAppSelector((state) => state.ShoppingListReducer.selectedList) ?? routeList;
  const details = useAppSelector((state) => state.ShoppingListReducer.selectedListDetails);
  const owned = useAppSelector((state) => state.ShoppingListReducer.iHaveSelectedItems?.[list.id]);
  return {
    list,
    details,
    /** The list's products that the member has at home, by product id. */
    owned,
    isLoading,
    isRefreshing,
    reload,
    isRemoving,
    setIsRemoving,
    // Binds the list of this render; its id picks the ticks and home marks.
    addToCart: () => addToCart(list),
    openProduct,
    searchProducts,
  };
}
