import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { Modal, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBackAtOnce, navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { DecisionModal } from "#/ui/modals/DecisionModal";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { TolListUtils } from "../../services/TolListUtils";
import { ListDetailsScreen } from "./ListDetailsScreen";

const Page = () => null;
const { MY_SHOPPING_LISTS_SCREEN } = EScreenConstants;

describe("an open list", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();

  it("cannot be added to the cart before its products have loaded", async () => {
    await startSession(backend);
    const [list] = await TolListUtils.getInstance().updateShoppingListFromServer();
    renderRoutes({ Home: Page, ListDetailsScreen });
    const { hasCome, letGo } = backend.holdNext("GET /V1.0/shoppinglist/{id}");
    act(() => navigate(EScreenConstants.LIST_DETAILS_SCREEN, { list }));
    await act(() => hasCome);
    const whileLoading = { name: "Añadir", busy: true };
    expect(screen.getByRole("button", whileLoading)).toBeOnTheScreen();
    await act(letGo);
    await waitFor(() => expect(screen.queryByRole("button", whileLoading)).toBeNull());
  });

  it("can be added to the cart when another device has put its first product on it", async () => {
    await startSession(backend);
    const [list] = await TolListUtils.getInstance().updateShoppingListFromServer();
    renderRoutes({ Home: Page, ListDetailsScreen });
    act(() => navigate(EScreenConstants.LIST_DETAILS_SCREEN, { list: { ...list, products: [] } }));
    await screen.findByRole("button", { name: "Añadir" });
  });

  it("cannot be added to the cart when another device has emptied it", async () => {
    await startSession(backend);
    const [list] = await TolListUtils.getInstance().updateShoppingListFromServer();
    renderRoutes({ Home: Page, ListDetailsScreen });
    backend.failNext("GET /V1.0/shoppinglist/{id}", { status: 200, body: { id: list.id, name: list.name } });
    act(() => navigate(EScreenConstants.LIST_DETAILS_SCREEN, { list }));
    await screen.findByText("¡Añade artículos a tu lista!");
    expect(screen.queryByRole("button", { name: "Añadir" })).toBeNull();
  });

  it("does not navigate after its deletion when the user has left it already", async () => {
    jest.spyOn(View.prototype, "measureInWindow").mockImplementation((done) => done(300, 50, 35, 35));
    await startSession(backend);
    const [list] = await TolListUtils.getInstance().updateShoppingListFromServer();
    renderRoutes({ Home: Page, ListDetailsScreen, [MY_SHOPPING_LISTS_SCREEN]: Page }, { DecisionModal });
    act(() => navigate(EScreenConstants.LIST_DETAILS_SCREEN, { list }));
    const { hasCome, letGo } = backend.holdNext("DELETE /V1.0/shoppinglist/{id}");
    await user.press(await screen.findByRole("button", { name: "Más opciones" }));
    await user.press(screen.getByText("Eliminar"));
    act(() => screen.UNSAFE_getByType(Modal).props.onDismiss());
    await user.press(screen.getByRole("button", { name: "Eliminar" }));
    await act(() => hasCome);
    act(() => void goBackAtOnce());
    await act(letGo);
    await waitFor(() => expect(AppStore.getState().ShoppingListReducer.shoppingLists).not.toContain(list));
    expect(openRoutes()).toEqual(["Home"]);
  });
});
