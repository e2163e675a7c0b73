import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { Text } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { isRouteActive, navigate, navigationRef } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { isEcoTicketActive } from "../hooks/memberHooks";
import type { UserEntity } from "../model/UserEntity";
import { ChangeEcoTicketStateModal } from "./ChangeEcoTicketStateModal";
import { ChangeToEcoTicketRequestSuccessModal } from "./ChangeToEcoTicketRequestSuccessModal";

const Home = () => <Text>Inicio</Text>;
const CHANGE = "PATCH /rest/app/socio";

describe("the eco ticket", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();
  const press = (name: string) => user.press(screen.getByRole("button", { name }));

  const setTicket = (isActive: boolean) => {
    const values = { ...AppStore.getState().UserReducer.userData, configuracion: { isEcoTicketActive: isActive } };
    AppStore.dispatch(UserSliceActions.updateUserData({ values: values as UserEntity }));
  };

  beforeEach(async () => {
    await startSession(backend, { onNewService: true });
    renderRoutes(
      { Home },
      { ChangeEcoTicketStateModal, ChangeToEcoTicketRequestSuccessModal, GeneralConnectionErrorModal },
    );
  });

  it.each([
    ["Activar", false, undefined, true, "Home"],
    ["Desactivar", true, undefined, false, "Home"],
    ["Activar", false, { status: 500 }, false, "GeneralConnectionErrorModal"],
    ["Cancelar", true, undefined, true, "Home"],
  ])("after %s, with %s before and the answer %j, is %s", async (button, before, failure, after, route) => {
    act(() => setTicket(before));
    act(() => navigate(EModalConstants.CHANGE_ECO_TICKET_MODAL));
    if (failure) backend.failNext(CHANGE, failure);
    await press(button);
    await waitFor(() => expect(AppStore.getState().AppLoadingReducer.appIsLoading).toBe(false));
    expect([isEcoTicketActive(), isRouteActive(route)]).toEqual([after, true]);
    expect(backend.callsTo(CHANGE)).toHaveLength(button === "Cancelar" ? 0 : 1);
  });

  it.each([
    ["its button", () => press("Entendido")],
    ["the back button", async () => act(() => navigationRef.goBack())],
  ])("calls onClose once when its confirmation is closed by %s", async (_, close) => {
    const onClose = jest.fn();
    act(() => navigate(EModalConstants.CHANGE_TO_ECO_TICKET_REQUEST_SUCCESS_MODAL, { onClose }));
    expect(onClose).not.toHaveBeenCalled();
    await close();
    expect(onClose).toHaveBeenCalledTimes(1);
  });
});
