import { screen, userEvent, waitFor } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { SmartListDetailsScreen } from "./SmartListDetailsScreen";

describe("the quick list's screen", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();

  it("shows a word that the store has saved even if the answer got lost", async () => {
    await startSession(backend);
    renderRoutes({ SmartListDetailsScreen }, { GeneralConnectionErrorModal });
    const field = await screen.findByLabelText("Escribe un producto");
    await user.type(field, "huevos");
    backend.failNext("POST /V1.0/smart/list/{id}/product", { status: 0, isWorkDone: true });
    await user.press(screen.getByRole("button", { name: "Añadir" }));
    expect(await screen.findByText("huevos", { includeHiddenElements: true })).toBeTruthy();
    await waitFor(() => expect(field).toHaveDisplayValue(""));
  });
});
