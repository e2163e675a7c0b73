import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/core/state/ShoppingCarReducer";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import type { PendingCartEdit } from "../model/PendingCartEdit";

type Edit = PendingCartEdit & Pick<TolProduct, "priceData">;

/** Changes that the cart of the online store does not show yet. The newest one of a product counts. */
export const unsentEdits = {
  pendingCalls: new Map<number, Edit>(),
  underWay: new Map<number, Edit>(),
};

export const showEdit = (edit: Edit) =>
  AppStore.dispatch(
    ShoppingCarReducerSliceActions.onChangeLocalQuantity({
      product: edit,
      quantity: edit.quantity,
      remarks: edit.remark,
    }),
  );

/** Puts the quantities on the screens to those of the cart in the state, and what is still to come on top. */
export function showCartQuantities() {
  AppStore.dispatch(ShoppingCarReducerSliceActions.onRestoreShoppingCardInfo());
  for (const edits of [unsentEdits.underWay, unsentEdits.pendingCalls]) edits.forEach(showEdit);
}
