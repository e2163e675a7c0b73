import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate, navigationRef } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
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
});
