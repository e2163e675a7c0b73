import type { Id } from "#/core/model/Id";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "../model/ShoppingCarReducer";
import { CreditCardsService } from "../services/CreditCardsService";

const { onChangeBuyType, onChangeCreditCard } = ShoppingCarReducerSliceActions;

/** Deletes a stored card. An order that was to be paid with it needs another choice. */
export async function asUserDeleteACreditCard(cardId: Id) {
  await CreditCardsService.getInstance().removeCard(cardId);
  if (AppStore.getState().ShoppingCarReducer.userSelectedCreditCard?.id !== cardId) return;
  AppStore.dispatch(onChangeCreditCard({ card: null }));
  AppStore.dispatch(onChangeBuyType({ paymentType: undefined, storeCard: false, payType: undefined }));
}
