/*
 * Opens the detail of a placed order against the development backend and checks two paths out of
 * it: to a product and to a new delivery time. Each test loads the orders into the store, fetches
 * one detail and then navigates with both, as the screen expects them in its params. What the
 * screen did is read from the open routes and their params.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { Modal, Text, View } from "react-native";
import { navigate, navigationRef } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import type { DeliveryTimeSlot } from "#/features/delivery/model/DeliverySchedule";
import { InfoTextModal } from "#/ui/modals/InfoTextModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { TaskTolGetMyShoppingOrderDetail } from "../../api/orderCalls";
import { TOLMyShoppingsService } from "../../services/TOLMyShoppingsService";
import { MyShoppingDetailScreen } from "./MyShoppingDetailScreen";

const Below = () => <Text>below</Text>;

/**
 * Takes the place of the screen with the delivery times: a press hands slot "1" to the callback
 * that the route was opened with.
 */
const Slots = ({ route: { params } }: ScreenProps<"DeliverySchedulesScreen">) => (
  <Text onPress={() => params.onPressItem?.({ idSlot: "1" } as DeliveryTimeSlot)}>a later slot</Text>
);

type Route = { name: string; params?: object; state?: { routes: Route[] } };

/** The screens that are open, without the modals above them. */
const screens = () => (navigationRef.getRootState() as Required<Route>["state"]).routes[0].state?.routes ?? [];

const routes = { Below, MyShoppingDetailScreen, DeliverySchedulesScreen: Slots, ProductDetailsTabStack: Below };

describe("the detail of an order", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();
  const press = async (text: string | RegExp) => user.press(await screen.findByText(text));

  // `place` counts in the store's list, so the orders have to be loaded before it is read. Returns
  // the order's lines of all categories in the order in which the screen shows them.
  async function open(place: number) {
    await startSession(backend);
    await TOLMyShoppingsService.getInstance().loadNextMyShoppingsPage(true);
    const order = AppStore.getState().MyOnlineShoppingsReducer.orders[place];
    const orderDetail = await new TaskTolGetMyShoppingOrderDetail().makeCallWithTokenControl(order.order.orderId);
    renderRoutes(routes, { InfoTextModal });
    act(() => navigate("MyShoppingDetailScreen", { order, orderDetail }));
    return orderDetail.productDetail.productCategories?.flatMap(({ products = [] }) => products) ?? [];
  }

  it("opens a product among those that are still sold", async () => {
    const { lines } = backend.world.orders.list[5].purchase;
    // Puts the line that is no longer sold first, so that a place in the order and a place among
    // the sold products differ: `second` is at 2 in the order but at 1 in `productsArray`.
    lines.reverse();
    const [gone, first, second] = await open(4);
    expect(gone.product.availability).toBe(false);
    await press(gone.product.productData.largeDescription ?? "");
    expect(screens().at(-1)?.name).toBe("MyShoppingDetailScreen");
    await press(second.product.productData.largeDescription ?? "");
    const { productsArray, index } = Object(screens().at(-1)?.params);
    expect([productsArray.length, productsArray[0], index]).toEqual([lines.length - 1, first.product.productId, 1]);
  });

  it("confirms a new delivery time even if the order cannot be loaded again", async () => {
    jest.spyOn(View.prototype, "measureInWindow").mockImplementation((done) => done(300, 50, 35, 35));
    await open(0);
    await user.press(screen.getByRole("button", { name: "Más opciones" }));
    await press("Retrasar entrega");
    act(() => screen.UNSAFE_getByType(Modal).props.onDismiss());
    await press("Aceptar");
    // The change itself succeeds and only the reading of the order after it fails, which must not
    // hide the confirmation.
    backend.failNext("POST /V1.0/user/orders/{id}/timeslot/modify", { status: 200, body: {} });
    backend.failNext("GET /V1.0/user/orders/{id}", { status: 500 });
    await press("a later slot");
    await screen.findByText("Modificación realizada con éxito");
    expect(screens().map(({ name }) => name)).toEqual(["Below"]);
  });
});
