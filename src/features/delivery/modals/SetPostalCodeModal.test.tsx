import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { goBack, isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TolUserTokenSliceActions } from "#/core/state/TolUserTokenReducer";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { navigateSetPostalCodeIfNeeded } from "../use-cases/navigateSetPostalCodeIfNeeded";
import { SetPostalCodeModal } from "./SetPostalCodeModal";

const CHECK = "POST /V1.0/commons/zipCode/validate";
const ZONES = "GET /V1.0/shipping/area";

describe("a postal code in place of an address", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();
  const isOpen = () => isRouteActive(EModalConstants.SET_POSTAL_CODE_MODAL);
  const zone = () => AppStore.getState().TolUserDataReducer.selectedZoneId;

  beforeEach(async () => {
    await startSession(backend);
    AppStore.dispatch(TolUserDataReducerSliceActions.onResetReducer());
    renderRoutes({ Home: () => null }, { SetPostalCodeModal });
  });

  async function enter(code: string) {
    act(() => navigate(EModalConstants.SET_POSTAL_CODE_MODAL));
    await user.type(screen.getByLabelText(/^Código/), code);
    await user.press(screen.getByRole("button", { name: "Aceptar" }));
  }

  it("opens the shop of its zone, also after a restart", async () => {
    await enter("46001");
    await waitFor(() => expect(isOpen()).toBe(false));
    expect(zone()).toBe("323");
    expect((await OriginalStorageModel.SelectedPostalCode.loadFromStorage()).idZone).toBe("323");
  });

  it.each([
    ["too short", "4600", undefined, /^Introduce un código postal válido$/],
    ["where nobody delivers", "28013", undefined, /^Actualmente, no disponemos/],
    ["that the store does not know", "99999", [CHECK, 400], /^Introduce un código postal válido$/],
    ["without connection", "46001", [CHECK, 500], /^¡Conéctate a internet/],
    ["without an answer about its zone", "46001", [ZONES, 500], /^¡Conéctate a internet/],
  ] as const)("stays open for one %s", async (_, code, failure, text) => {
    if (failure) backend.failNext(failure[0], { status: failure[1], times: 3 });
    await enter(code);
    expect(await screen.findByText(text)).toBeOnTheScreen();
    expect([isOpen(), zone()]).toEqual([true, "0"]);
    if (code.length < 5) expect(backend.callsTo(CHECK)).toEqual([]);
  });

  it("is asked for only once", async () => {
    AppStore.dispatch(TolUserDataReducerSliceActions.onSetUserData({ userData: { userId: 1 } as never }));
    AppStore.dispatch(TolUserTokenSliceActions.onSetData({ responseData: { tolUserId: "1" } as never }));
    let hasGone = false;
    const asking = navigateSetPostalCodeIfNeeded().then(() => {
      hasGone = true;
    });
    await waitFor(() => expect(isOpen()).toBe(true));
    expect(hasGone).toBe(false);
    act(goBack);
    await asking;
    await navigateSetPostalCodeIfNeeded();
    expect(isOpen()).toBe(false);
  });
});
