import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { TolListUtils } from "../../services/TolListUtils";
import { AddNewListScreen } from "./AddNewListScreen";

describe("a new list", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();

  it("appears among the others even if the store's answer got lost", async () => {
    await startSession(backend);
    await TolListUtils.getInstance().updateShoppingListFromServer();
    renderRoutes({ Home: () => null, AddNewListScreen }, { GeneralConnectionErrorModal });
    act(() => navigate(EScreenConstants.ADD_NEW_LIST_SCREEN, {}));
    backend.failNext("POST /V1.0/shoppinglist", { status: 0, isWorkDone: true });
    await user.type(screen.getByLabelText("Título de la lista"), "Cena");
    await user.press(screen.getByRole("button", { name: "Crear lista" }));
    await waitFor(() => expect(AppStore.getState().ShoppingListReducer.shoppingLists[0].name).toBe("Cena"));
  });
});
