import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { TaskTolGetUserCards } from "../api/paymentCalls";
import { asUserDeleteACreditCard } from "./asUserDeleteACreditCard";

describe("a stored card", () => {
  const backend = useDevBackend();

  it("can be deleted by a second try after the answer to the first got lost", async () => {
    await startSession(backend);
    const [card, ...others] = await new TaskTolGetUserCards().makeCallWithTokenControl();
    AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeCreditCard({ card }));
    backend.failNext("DELETE /V1.0/user/cards/{id}", { status: 0, isWorkDone: true });
    await expect(asUserDeleteACreditCard(card.id)).rejects.toBeDefined();
    expect(AppStore.getState().ShoppingCarReducer.userSelectedCreditCard).toEqual(card);

    await asUserDeleteACreditCard(card.id);
    expect(AppStore.getState().ShoppingCarReducer.userSelectedCreditCard).toBeNull();
    expect(await new TaskTolGetUserCards().makeCallWithTokenControl()).toEqual(others);
  });
});
