import type { Id } from "#/core/model/Id";
import { AppStore } from "#/core/state/AppStore";
import { currentSession, hasMemberLeft } from "#/core/state/session";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { linesOf } from "../model/listContent";
import type { ShoppingListLine } from "../model/ShoppingList";
import { ShoppingListReducerSliceActions } from "../model/ShoppingListReducer";
import { createQueue } from "./createQueue";
import { type QuantityChange, unsentQuantities, updateProductDataFromList } from "./listLines";

const PATIENCE_MS = 1000;

function showQuantity({ listId, line }: QuantityChange, quantity: number) {
  if (AppStore.getState().ShoppingListReducer.selectedList?.id !== listId) return;
  const { updateLocalProductQuantityInSelectedList } = ShoppingListReducerSliceActions;
  AppStore.dispatch(updateLocalProductQuantityInSelectedList({ productId: line.product.id, quantity }));
}

/** The quantity that the store accepted last. */
function acceptedQuantity({ line }: QuantityChange) {
  const lines = linesOf(AppStore.getState().ShoppingListReducer.selectedListDetails);
  return (lines.find(({ product }) => product.id === line.product.id) ?? line).quantity;
}

/** Whether the member has deleted the list meanwhile. The store then refuses its changes, which needs no message. */
const isGone = (listId: Id) =>
  !AppStore.getState().ShoppingListReducer.shoppingLists.some((list) => list.id === listId);

/** One after the other, so that the newest quantity reaches the store last. */
const inTurn = createQueue();

function send(change: QuantityChange) {
  const { listId, line, quantity, session } = change;
  const isNewest = () => unsentQuantities.get(line.product.id) === change;
  clearTimeout(change.timer);
  change.timer = undefined;
  inTurn(async () => {
    if (!hasMemberLeft(session)) await updateProductDataFromList(listId, line, quantity);
  })
    .catch((error) => {
      if (isGone(listId)) return;
      if (isNewest()) showQuantity(change, acceptedQuantity(change));
      DialogUtils.showGeneralConnectionErrorModal(error);
    })
    .finally(() => isNewest() && unsentQuantities.delete(line.product.id));
}

/**
 * Shows a new quantity at once. It is sent when no further change has come for a second; 0, which removes the line, is
 * sent at once. If that fails the member is told, and the list shows the store's quantity again.
 */
export function changeQuantityInList(listId: Id, line: ShoppingListLine, quantity: number): void {
  const change: QuantityChange = { listId, line, quantity, session: currentSession() };
  clearTimeout(unsentQuantities.get(line.product.id)?.timer);
  unsentQuantities.set(line.product.id, change);
  showQuantity(change, quantity);
  if (quantity) change.timer = setTimeout(send, PATIENCE_MS, change);
  else send(change);
}

/** Sends at once what still waits. */
export function sendQuantities(): void {
  for (const change of unsentQuantities.values()) if (change.timer) send(change);
}

/** Forgets the changes to a list that is gone. */
export function forgetQuantities(listId: Id): void {
  for (const [productId, change] of unsentQuantities) {
    if (change.listId !== listId) continue;
    clearTimeout(change.timer);
    unsentQuantities.delete(productId);
  }
}
