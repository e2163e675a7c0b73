/*
 * Drives the list selection screen through the real store and navigation against a development
 * backend, and checks which lists hold the product afterwards and how many calls that took. Each
 * test starts with the product in one list, "Paella del domingo". The cases cover a plain save, a
 * press during saving, and a second try after a lost answer.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { ownProduct } from "../../../../../dev-backend/world/shopData";
import { ShoppingListReducerSliceActions } from "../../model/ShoppingListReducer";
import { SelectListScreen } from "./SelectListScreen";

const ADD = "POST /V1.0/shoppinglist/{id}/products";
const REMOVE = "DELETE /V1.0/shoppinglist/{id}/products/{id}";
/**
 * Looked up by name, so the tests don't depend on a fixed id.
 */
const rice = ownProduct("Arroz redondo").id;

describe("the choice of lists for a product", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();
  const trackingFunc = jest.fn();
  // A press switches the box, so the same helper also unticks a list.
  const tick = (name: string) => user.press(screen.getByRole("checkbox", { name }));
  const accept = () => user.press(screen.getByRole("button", { name: "Aceptar" }));
  // Reads the backend's own data instead of the app's store, which proves that the change has
  // arrived there.
  const holders = () =>
    backend.world.lists.lists
      .filter(({ lines }) => lines.some(({ productId }) => productId === rice))
      .map(({ name }) => name);

  beforeEach(async () => {
    await startSession(backend);
    // The store outlives a single test; without the reset, lists of the previous one would still
    // be shown.
    AppStore.dispatch(ShoppingListReducerSliceActions.onResetReducer());
    trackingFunc.mockClear();
    renderRoutes({ Home: () => null, SelectListScreen }, { GeneralConnectionErrorModal });
    const product = { id: rice, remarks: "", quantity: 1 };
    act(() => navigate(EScreenConstants.SELECT_LIST_SCREEN, { product, trackingFunc }));
    // Waits for the lists to load. The checked box also confirms the starting point that the tests
    // below count on.
    await screen.findByRole("checkbox", { name: "Paella del domingo", checked: true });
  });

  it("sends only what differs", async () => {
    await tick("Desayunos");
    await tick("Paella del domingo");
    await accept();
    await waitFor(() => expect(isRouteActive("Home")).toBe(true));
    expect(holders()).toEqual(["Desayunos"]);
    // One list gained the product and one lost it; the untouched lists must cause no calls.
    expect([backend.callsTo(ADD).length, backend.callsTo(REMOVE).length]).toEqual([1, 1]);
    expect(trackingFunc).toHaveBeenCalledTimes(1);
  });

  it("cannot be changed while it is being saved", async () => {
    await tick("Desayunos");
    // Has to be set up before accepting, or the call would already have gone through.
    const { hasCome, letGo } = backend.holdNext(ADD);
    await accept();
    // From here the save is surely under way, so the next press falls in the middle of it.
    await hasCome;
    await tick("Cumpleaños de Pau");
    expect(screen.getByRole("checkbox", { name: "Cumpleaños de Pau", checked: false })).toBeOnTheScreen();
    letGo();
    await waitFor(() => expect(isRouteActive("Home")).toBe(true));
  });

  it("succeeds at the second try after the store's answer got lost", async () => {
    await tick("Desayunos");
    await tick("Paella del domingo");
    // The removal is carried out but its answer fails, so the app can't tell that it worked. The
    // addition before it has succeeded normally.
    backend.failNext(REMOVE, { status: 0, isWorkDone: true });
    await accept();
    await waitFor(() => expect(isRouteActive(EModalConstants.GENERAL_CONNECTION_ERROR_MODAL)).toBe(true));
    // Closes the error dialog; the choices on the screen beneath must have survived.
    act(goBack);
    expect(screen.getByRole("checkbox", { name: "Desayunos", checked: true })).toBeOnTheScreen();
    await accept();
    await waitFor(() => expect(isRouteActive("Home")).toBe(true));
    expect(holders()).toEqual(["Desayunos"]);
    // The counts cover both tries: the second one finds nothing left to send.
    expect([backend.callsTo(ADD).length, backend.callsTo(REMOVE).length]).toEqual([1, 1]);
  });
});
