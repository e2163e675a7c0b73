/*
 * Checks that a cart edit still waiting for its timer is sent when the app goes to the background.
 * The app state is mocked, and the test itself plays the system that reports the change.
 */
import { waitFor } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { updateProductInfo } from "#/features/cart/services/cartEdits";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { TaskGetProductById } from "#/features/catalogue/api/productCalls";
import { onAppStateChange } from "#/platform/appState";
import { useDevBackend } from "../../dev-backend/testing/useDevBackend";
import { ownProduct } from "../../dev-backend/world/shopData";
import { fillPorts } from "./fillPorts";
import { followActions } from "./followActions";

jest.mock("#/platform/appState");

describe("an app that leaves the front", () => {
  const backend = useDevBackend();

  it("sends the product that was added just before, though its timers stand still from then on", async () => {
    fillPorts();
    followActions();
    // The mock keeps the listener that `followActions` handed over, which lets the test call it.
    const [setAppState] = jest.mocked(onAppStateChange).mock.lastCall ?? [];
    await startSession(backend);
    const { id } = ownProduct("Café molido natural");
    const coffee = await new TaskGetProductById().makeCallWithTokenControl({ id });
    await refreshShoppingCart();
    // The timer that the edit sets is a fake one that nobody advances, so only the change to the
    // background can send the edit. Real timers return at once, because `waitFor` and the requests
    // need them.
    jest.useFakeTimers();
    updateProductInfo(coffee, 2);
    jest.useRealTimers();
    setAppState?.("background");
    const { lines } = backend.world.carts[backend.world.members[0].id];
    await waitFor(() => expect(lines).toMatchObject([{ productId: id, quantity: 2 }]));
  });
});
