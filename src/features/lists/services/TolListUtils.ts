import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { unlessGone } from "#/core/requests/TolServiceError";
import { AppStore } from "#/core/state/AppStore";
import {
  type NewShoppingList,
  TaskGetUserShoppingList,
  TaskTolDeleteShoppingList,
  TaskTolPostAddShippingList,
  TaskTolPutUpdateShoppingList,
} from "../api/listCalls";
import type { NewListLine, ShoppingList } from "../model/ShoppingList";
import { ShoppingListReducerSliceActions as Actions } from "../model/ShoppingListReducer";
import {
  addItem,
  getListProducts,
  removeItemFromList,
  updateProductDataFromList,
  updateSelectedListData,
} from "./listLines";
import { forgetQuantities, sendQuantities } from "./listQuantities";
import { ownedProducts, tickedProducts } from "./productMarks";

const lists = () => AppStore.getState().ShoppingListReducer;

/**
 * The member's shopping lists, which the online store keeps. The state changes only after the store has accepted a
 * change. Shows no messages: callers report failures.
 */
const service = {
  ...ownedProducts,
  ...tickedProducts,
  addItem,
  getListProducts,
  removeItemFromList,
  updateProductDataFromList,
  updateSelectedListData,

  async updateShoppingListFromServer(): Promise<ShoppingList[]> {
    const { shoppingLists } = lists();
    const answer = await new TaskGetUserShoppingList().makeCallWithTokenControl();
    // The answer may lack a change that the store has accepted meanwhile.
    if (lists().shoppingLists !== shoppingLists) return service.updateShoppingListFromServer();
    AppStore.dispatch(Actions.onRefreshList({ lists: answer }));
    return answer;
  },

  async createNewShoppingListFromServer(newList: NewShoppingList): Promise<ShoppingList> {
    const list = await new TaskTolPostAddShippingList().makeCallWithTokenControl(newList);
    const { shoppingLists } = lists();
    AppStore.dispatch(Actions.onAddNewList({ list }));
    // A list can be made from the cart before the others have ever been loaded.
    if (!shoppingLists.length) service.updateShoppingListFromServer().catch(() => {});
    return list;
  },

  /** Takes the list with its new name. */
  async editList(list: ShoppingList): Promise<ShoppingList> {
    const answer = await new TaskTolPutUpdateShoppingList().makeCallWithTokenControl(list);
    const renamed = { ...answer, products: list.products };
    const { shoppingLists } = lists();
    AppStore.dispatch(
      Actions.onRefreshList({ lists: shoppingLists.map((one) => (one.id === answer.id ? renamed : one)) }),
    );
    return answer;
  },

  async removeList({ id }: ShoppingList) {
    await new TaskTolDeleteShoppingList().makeCallWithTokenControl({ listId: id }).catch(unlessGone);
    forgetQuantities(id);
    AppStore.dispatch(Actions.onRefreshList({ lists: lists().shoppingLists.filter((list) => list.id !== id) }));
  },

  /** Opens a list; given none, closes the open one. */
  setSelectedList(list?: ShoppingList) {
    sendQuantities();
    const isOther = lists().selectedList?.id !== list?.id;
    AppStore.dispatch(Actions.setOpenList({ list }));
    if (isOther) AppStore.dispatch(Actions.setOpenListDetails({}));
  },

  /** Puts a product into the open list; without one, asks which lists are to have it. */
  async addItemIntoList(product: NewListLine, trackingFunc: () => void) {
    const { selectedList } = lists();
    if (!selectedList) {
      navigate(EScreenConstants.SELECT_LIST_SCREEN, { product, trackingFunc });
      return;
    }
    AnalyticsEvents.LISTAS.ANYADIR_DESDE_BUSQUEDA_DENTRO_DE_LISTA.eventTrack();
    trackingFunc();
    await addItem([product], selectedList);
  },
};

export const TolListUtils = { getInstance: () => service };
