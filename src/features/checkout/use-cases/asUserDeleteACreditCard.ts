import type { Id } from "#/core/model/Id";
import { parseStoreError } from "#/core/requests/TolServiceError";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { TaskTolDeleteUserCard } from "../api/paymentCalls";

const { onChangeBuyType, onChangeCreditCard } = ShoppingCarReducerSliceActions;

/** The cards that the member keeps at the online store. */
const service = {
  async removeCard(cardId: Id) {
    try {
      await new TaskTolDeleteUserCard(cardId).executeAsPromise();
    } catch (failure) {
      // "Not found" is no failure: the answer to an earlier try may have got lost.
      if (parseStoreError(failure)?.meta.code !== 404) throw failure;
    }
  },
};

export const CreditCardsService = { getInstance: () => service };

/** Deletes a stored card. If it was chosen for the order, the member has to choose another way to pay. */
export async function asUserDeleteACreditCard(cardId: Id) {
  await CreditCardsService.getInstance().removeCard(cardId);
  if (AppStore.getState().ShoppingCarReducer.userSelectedCreditCard?.id !== cardId) return;
  AppStore.dispatch(onChangeCreditCard({ card: null }));
  AppStore.dispatch(onChangeBuyType({ paymentType: undefined, storeCard: false, payType: undefined }));
}
