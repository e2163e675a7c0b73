import { screen } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { asUserUpdateMyNextCheque } from "../../use-cases/userCheques";
import { MisChequesScreen } from "./MisChequesScreen";

// The first drawing compiles all that the screen stands on.
jest.setTimeout(30_000);

describe("the vouchers' screen", () => {
  const backend = useDevBackend();

  it("shows the code that the app knows while the line is slow", async () => {
    await startSession(backend);
    await asUserUpdateMyNextCheque();
    backend.failNext("GET /V1_account/getCheques", { delayMs: 5000 });
    renderRoutes({ MisChequesScreen });
    const [{ shortCode }] = backend.world.vouchers[backend.world.members[0].id].vouchers;
    expect(await screen.findByText(shortCode, {}, { timeout: 4000 })).toBeOnTheScreen();
  });
});
