/*
 * Tests the product card with the app's own store and cart code against a development backend,
 * with navigation mocked. A session and a store login come before each test. The tests draw cards
 * through a helper that returns a lookup by product id, then press and query inside a single card.
 * A profiler around each card notes its renders in a shared list, which shows whether a change to
 * one product touches the others.
 */
import { act, fireEvent, render, screen, within } from "@testing-library/react-native";
import { Profiler } from "react";
import { View } from "react-native";
import { Provider } from "react-redux";
import { navigate } from "#/core/navigation/navigationRef";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { logIntoStore } from "#/core/requests/storeLogin";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import type { TolProduct } from "../model/TolProduct";
import { OBProductCard } from "./OBProductCard";

jest.mock("#/core/navigation/navigationRef");

/**
 * `fields` replaces whole entries and does not merge them: a test that passes `priceData` loses
 * all the default prices.
 */
const product = (id: number, fields: Partial<TolProduct> = {}): TolProduct => ({
  id,
  code: String(id),
  productType: 1,
  productData: { name: "Pan", description: `Pan ${id}` },
  priceData: {
    prices: [{ id: "PRICE", value: { centAmount: 1.5 } }],
    minimumUnit: 1,
    maximumUnit: 2,
    intervalUnit: 1,
  },
  ...fields,
});

describe("a product card", () => {
  const backend = useDevBackend();
  // The ids of the cards in the order of their renders, one entry for each render.
  const drawn: string[] = [];

  function show(...products: TolProduct[]) {
    render(
      <Provider store={AppStore}>
        {products.map((shown, index) => (
          <Profiler key={shown.id} id={String(shown.id)} onRender={(id) => drawn.push(id)}>
            <View testID={String(shown.id)}>
              <OBProductCard product={shown} index={index} />
            </View>
          </Profiler>
        ))}
      </Provider>,
    );
    // Drops the renders of the first drawing, so that only those caused by the test's own steps
    // remain. The array is emptied in place, as the profilers push into this same one.
    drawn.length = 0;
    // Narrows the queries to one card: with two products drawn, a search of the whole screen for
    // "Añadir" would find two and throw.
    return (id: number) => within(screen.getByTestId(String(id)));
  }

  // Fills the port once, ahead of the first login below. The address setter does nothing, while
  // the cart refresh is the real one.
  beforeAll(() => fillStoreLoginPort({ setUserSelectedAddress: async () => {}, refreshShoppingCart }));

  beforeEach(async () => {
    await startSession(backend);
    await logIntoStore();
    AppStore.dispatch(TolUserDataReducerSliceActions.onChangeDefaultCPCode({ id: "1323" }));
  });

  it("is the only one drawn again when its product is added and removed", async () => {
    const card = show(product(1), product(2));
    fireEvent.press(card(1).getByText("Añadir"));
    fireEvent.press(card(1).getByLabelText("Más cantidad"));
    // The query throws if nothing matches, so this line is itself a check: one from adding and one
    // more make 2.
    card(1).getByText("2");
    fireEvent.press(card(1).getByLabelText("Menos cantidad"));
    fireEvent.press(card(1).getByLabelText("Eliminar"));
    card(1).getByText("Añadir");
    // Compared as sets, because card 1 may render any number of times. What counts is that id 2 is
    // missing.
    expect(new Set(drawn)).toEqual(new Set(["1"]));
  });

  it("offers a preparation note once its product is in the cart, if the product allows one", () => {
    const ham = product(3, { purchaseData: { allowComments: true } });
    const card = show(ham);
    expect(card(3).queryByLabelText("Nota de preparación")).toBeNull();
    // The store changes here without a press, so `act` makes sure the card has rendered before the
    // next query. `void` drops the returned action, as `act` expects its callback to give nothing
    // or a promise.
    act(
      () => void AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeLocalQuantity({ product: ham, quantity: 1 })),
    );
    fireEvent.press(card(3).getByLabelText("Nota de preparación"));
    expect(navigate).toHaveBeenCalledWith("OBAddProductNotesModal", { product: ham });
  });

  it("cannot be added without a price", () => {
    // The key is there with the value undefined, so the spread overwrites the default price data.
    const card = show(product(4, { priceData: undefined as never }));
    expect(card(4).queryByText("Añadir")).toBeNull();
    // A missing price must not show as an amount of zero either.
    expect(card(4).queryByText(/0,00/)).toBeNull();
  });
});
