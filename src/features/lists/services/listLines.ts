import type { Id } from "#/core/model/Id";
import { unlessGone } from "#/core/requests/TolServiceError";
import { AppStore } from "#/core/state/AppStore";
import {
  TaskTolDeleteShoppingListProduct,
  TaskTolGetShoppingListData,
  TaskTolPostAddShoppingListProduct,
  TaskTolPutUpdateProductInList,
} from "../api/listCalls";
import type { NewListLine, ShoppingList, ShoppingListDetails, ShoppingListLine } from "../model/ShoppingList";
import { ShoppingListReducerSliceActions as Actions } from "../model/ShoppingListReducer";

const openList = () => AppStore.getState().ShoppingListReducer.selectedList;

export interface QuantityChange {
  listId: Id;
  line: ShoppingListLine;
  quantity: number;
  /** The session of the member who made the change. */
  session: number;
  /** Set while it waits for further changes. */
  timer?: ReturnType<typeof setTimeout>;
}

/** The newest change of each product's quantity that the store has not answered yet. The open list shows it already. */
export const unsentQuantities = new Map<number, QuantityChange>();

/** Counts loads and changed quantities, to tell which came first. */
let clock = 0;
let shownLoad = 0;
let lastQuantity = 0;

/** Loads a list's lines. The open list shows them. */
export async function getListProducts(list: ShoppingList): Promise<ShoppingListDetails> {
  const load = ++clock;
  const details = await new TaskTolGetShoppingListData().makeCallWithTokenControl({ listId: list.id });
  if (openList()?.id !== list.id || load < shownLoad) return details;
  // The store has taken another quantity meanwhile.
  if (load < lastQuantity) return getListProducts(list);

  shownLoad = load;
  AppStore.dispatch(Actions.setOpenListDetails({ list: details }));
  for (const [productId, { listId, quantity }] of unsentQuantities) {
    if (listId === list.id)
      AppStore.dispatch(Actions.updateLocalProductQuantityInSelectedList({ productId, quantity }));
  }
  return details;
}

/** Loads the open list anew, if it is the given one. */
export async function updateSelectedListData(listId?: Id) {
  const list = openList();
  if (list && (listId === undefined || list.id === listId)) await getListProducts(list);
}

export async function addItem(lines: NewListLine[], { id: listId }: ShoppingList) {
  await new TaskTolPostAddShoppingListProduct().makeCallWithTokenControl({ listId, lines });
  await updateSelectedListData(listId);
  AppStore.dispatch(Actions.addListProducts({ listId, products: lines.map(({ id }) => id) }));
}

export async function removeItemFromList(listId: Id, productId: number) {
  await new TaskTolDeleteShoppingListProduct().makeCallWithTokenControl({ listId, productId }).catch(unlessGone);
  await updateSelectedListData(listId);
  AppStore.dispatch(Actions.removeListProducts({ listId, products: [productId] }));
}

/** Sets a line's quantity; 0 takes the line out. */
export async function updateProductDataFromList(listId: Id, line: ShoppingListLine, quantity: number) {
  const { product, remarks = "", trackingFields } = line;
  if (!quantity) return removeItemFromList(listId, product.id);
  await new TaskTolPutUpdateProductInList().makeCallWithTokenControl({
    listId,
    productId: product.id,
    line: { quantity, remarks, trackingFields },
  });
  lastQuantity = ++clock;
  if (openList()?.id === listId) {
    AppStore.dispatch(Actions.updateProductQuantityInSelectedList({ productId: product.id, quantity }));
  }
}
