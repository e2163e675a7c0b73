import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { endBackPause, isRouteActive, navigate, navigationRef } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { updateUserDeliveryAddresses } from "#/features/delivery/data/deliveryZone";
import { asUserBookingSomeScheduleHour, asUserGetDeliverySchedules } from "#/features/delivery/use-cases/deliverySlots";
import { TextModal } from "#/ui/modals/TextModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { slotIdAt } from "../../../../../dev-backend/world/delivery";
import { ownProduct } from "../../../../../dev-backend/world/shopData";
import { ContactDataForShoppingModal } from "../../modals/ContactDataForShoppingModal";
import { CouponsDiscountsScreen } from "../CouponsDiscountsScreen/CouponsDiscountsScreen";
import { SelectPayMethodScreen } from "../SelectPayMethodScreen/SelectPayMethodScreen";
import { BuySummaryScreen } from "./BuySummaryScreen";

describe("the summary of an order", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();

  it("no longer offers a card that was deleted where the way to pay is chosen", async () => {
    await startSession(backend);
    await refreshShoppingCart(false);
    renderRoutes({
      Home: () => null,
      [EScreenConstants.BUY_SUMMARY_SCREEN]: BuySummaryScreen,
      [EScreenConstants.SELECT_PAY_METHOD_SCREEN]: SelectPayMethodScreen,
    });
    act(() => navigate(EScreenConstants.BUY_SUMMARY_SCREEN));
    const chooseCard = async () => user.press(await screen.findByRole("link", { name: "Método de pago" }));
    const cards = () => screen.queryAllByRole("radio", { name: /\d{4}$/ });

    await chooseCard();
    const { length } = cards();
    await user.press(screen.getByRole("button", { name: "Eliminar 4172" }));
    await waitFor(() => expect(cards()).toHaveLength(length - 1));
    act(() => navigationRef.goBack());
    await chooseCard();
    expect(cards()).toHaveLength(length - 1);
  });

  it("goes with the booked slot and the only card, and pays once it has the phone and the member's consent", async () => {
    await startSession(backend);
    const { carts, delivery, members, orders } = backend.world;
    const [{ id }] = members;
    carts[id].lines.push({ productId: ownProduct("Arroz redondo").id, quantity: 2, remarks: "" });
    carts[id].cards.splice(1);
    delivery.contactPhones[id] = "";
    await updateUserDeliveryAddresses();
    await refreshShoppingCart(false);
    const days = await asUserGetDeliverySchedules();
    const slot = days.flatMap(({ slots }) => slots).findLast(({ status }) => status === "AVAILABLE");
    await asUserBookingSomeScheduleHour(String(slot?.id));
    renderRoutes(
      { CouponsAndDiscountsScreen: CouponsDiscountsScreen, [EScreenConstants.BUY_SUMMARY_SCREEN]: BuySummaryScreen },
      { ContactDataForShoppingModal, EndShoppingModal: () => null, TextModal },
    );
    const press = async (name: string) => {
      endBackPause();
      await user.press(await screen.findByRole("button", { name }));
    };
    const pay = () => press("Autorizar pago");

    await press("Continuar pedido");
    await screen.findByText(/4172$/);
    await pay();
    await user.type(await screen.findByLabelText(/^Teléfono de contacto/), "612345678");
    await press("Guardar");
    await press("Aceptar");
    await pay();
    await press("Aceptar");
    fireEvent(screen.getByRole("switch", { name: "Contacto" }), "valueChange", false);
    await user.press(screen.getByRole("checkbox"));
    await pay();
    await waitFor(() => expect(isRouteActive("EndShoppingModal")).toBe(true));

    expect(delivery.contactPhones[id]).toBe("612345678");
    expect(slotIdAt(orders.list[0])).toBe(slot?.id);
    const [{ body }, ...others] = backend.callsTo("POST /V1.0/order/process/checkout");
    expect([JSON.parse(body).allowReplacement, others]).toEqual([0, []]);
  });
});
