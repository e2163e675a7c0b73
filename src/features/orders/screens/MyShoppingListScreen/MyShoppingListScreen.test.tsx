/*
 * Runs the list of orders against the development backend and checks what it does when loading
 * fails, when its orders are from the day before, and when it is empty at first. The tests steer
 * the backend's answers and its list of orders, then look at the open routes, the store and the
 * number of calls.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { RefreshControl, Text } from "react-native";
import { goBack, isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { TextModal } from "#/ui/modals/TextModal";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { MyOnlineShoppingsSliceActions } from "../../model/MyOnlineShoppingsReducer";
import { TOLMyShoppingsService } from "../../services/TOLMyShoppingsService";
import { MyShoppingListScreen } from "./MyShoppingListScreen";

const ORDERS = "GET /V1.0/user/orders";

const Below = () => <Text>below</Text>;

describe("the list of orders", () => {
  const backend = useDevBackend();
  const open = () => {
    renderRoutes({ Below, MyShoppingListScreen }, { TextModal, GeneralConnectionErrorModal });
    act(() => navigate("MyShoppingListScreen"));
  };

  beforeEach(async () => {
    await startSession(backend);
    // The store outlives a test, and orders left in it would change how the screen reacts to a
    // failed load.
    AppStore.dispatch(MyOnlineShoppingsSliceActions.resetReducer());
  });

  it("closes with a message when it cannot be loaded", async () => {
    // More failures than needed are ready, yet the test ends with a single call: the screen does
    // not ask again by itself.
    backend.failNext(ORDERS, { status: 0, times: 9 });
    open();
    await screen.findByText(/^¡Ups! Algo no fue/);
    // A failed load must not look like an empty list. Hidden elements count too, as the message
    // covers the screen.
    expect(screen.queryByText("Aún no has hecho ninguna compra", { includeHiddenElements: true })).toBeNull();
    await userEvent.press(screen.getByText("OK"));
    await waitFor(() => expect(isRouteActive("Below")).toBe(true));
    expect(backend.callsTo(ORDERS)).toHaveLength(1);
  });

  it("closes beneath a message that is still open, such as that an order is cancelled", async () => {
    // Holds the answer back until `letGo`, so that the other message is open before the load
    // fails.
    const { letGo } = backend.holdNext(ORDERS, { status: 0 });
    open();
    act(() => DialogUtils.showDialog("Pedido cancelado"));
    await act(letGo);
    await userEvent.press(await screen.findByText("OK"));
    await waitFor(() => expect(openRoutes()).toEqual(["Below", "TextModal"]));
  });

  it("shows on the next day what was ordered on another device", async () => {
    const { list } = backend.world.orders;
    // The newest order is away only while the store loads, so the backend then has one that the
    // store lacks.
    const [latest] = list.splice(0, 1);
    await TOLMyShoppingsService.getInstance().loadNextMyShoppingsPage(true);
    list.unshift(latest);
    // `advanceTimers` lets the faked clock run on with real time; without it, waiting for the
    // answers could stall.
    jest.useFakeTimers({ now: Date.now() + 24 * 3600 * 1000, advanceTimers: true });
    // This failure leaves the screen open, as there are older orders to show. Opening it again
    // then brings the new one.
    backend.failNext(ORDERS, { status: 0 });
    open();
    await waitFor(() => expect(backend.callsTo(ORDERS)).toHaveLength(2));
    expect(isRouteActive("MyShoppingListScreen")).toBe(true);
    act(goBack);
    act(() => navigate("MyShoppingListScreen"));
    await waitFor(() => expect(AppStore.getState().MyOnlineShoppingsReducer.orders[0].order.orderId).toBe(latest.id));
    jest.useRealTimers();
  });

  it("shows a first order after a pull to refresh, and all the orders of a long month", async () => {
    const orders = backend.world.orders.list.splice(0);
    open();
    await screen.findByText("Aún no has hecho ninguna compra");
    const [first] = orders;
    // Copies of one order with the ids 0 to 20, so all have the same date and fall into the same
    // month.
    backend.world.orders.list.push(...Array.from({ length: 21 }, (_, id) => ({ ...first, id })));
    act(() => void screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    await waitFor(() => expect(AppStore.getState().MyOnlineShoppingsReducer.orders).toHaveLength(21));
  });
});
