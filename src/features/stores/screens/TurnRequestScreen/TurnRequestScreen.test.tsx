import { act, fireEvent, screen } from "@testing-library/react-native";
import { NetworkUtils } from "#/core/network/NetworkUtils";
import { BuildConfig } from "#/platform/buildConfig";
import * as network from "#/platform/network";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { ConfirmTurnModal, InfoTurnModal } from "../../modals/TurnModals";
import { TurnRequestScreen } from "./TurnRequestScreen";

jest.mock("#/core/analytics/TargetOneManthan");

describe("the counters", () => {
  const backend = useDevBackend();

  beforeEach(() => {
    jest.spyOn(network, "getIpAddress").mockResolvedValue(BuildConfig.BROWSER_WIFI_ADDRESS);
    NetworkUtils._netState = { type: "wifi", isConnected: true };
  });

  it("may all be missing in a store", async () => {
    const { hasCome } = backend.holdNext("GET /TicketInfo/{device}");
    backend.failNext("GET /GetCategoriesByBranch/{fields}", { status: 200, body: { resp_status: 1, Category: null } });
    renderRoutes({ TurnRequestScreen }, { ConfirmTurnModal, InfoTurnModal });
    await act(() => hasCome);
    expect(screen.getByText("Pide turno")).toBeOnTheScreen();
  });

  it("offer no second turn until they show the first one", async () => {
    renderRoutes({ TurnRequestScreen }, { ConfirmTurnModal, InfoTurnModal });
    fireEvent.press(await screen.findByRole("button", { name: "Pedir turno, Pescadería" }));
    const { letGo } = backend.holdNext("GET /TicketInfo/{device}");
    fireEvent.press(await screen.findByRole("button", { name: "Aceptar" }));
    await screen.findByText(/en la cola/);
    const below = { includeHiddenElements: true };
    expect(screen.queryByLabelText("Pedir turno, Pescadería", below)).toBeNull();
    letGo();
    await screen.findByLabelText("Cancelar turno, Pescadería", below);
  });
});
