import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { Platform } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { MasterDataSliceActions } from "#/core/state/MasterDataReducer";
import { authenticate } from "#/platform/biometrics";
import { createToken } from "../../../../dev-backend/members";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { PASSWORD } from "../../../../dev-backend/world/members";
import { ExtraIdentificationType } from "../model/UserLogin";
import {
  openExtraIdentificationModalIfNeeded,
  openExtraIdentificationV2IfNeeded,
} from "../services/extraIdentification";
import { LoginUtils } from "../services/LoginUtils";
import { renderAccount } from "../testing/renderAccount";

jest.mock("#/platform/biometrics", () => ({ authenticate: jest.fn(async () => {}), release: jest.fn(async () => {}) }));

describe("the login by a sensor", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();
  const press = (name: string) => user.press(screen.getByRole("button", { name }));
  const isOpen = () => isRouteActive(EModalConstants.ADD_EXTRA_IDENTIFICATION_MODAL);
  const storedLogin = () => OriginalStorageModel.UserLogin.loadFromStorage();

  const open = (params: object) => act(() => navigate(EModalConstants.ADD_EXTRA_IDENTIFICATION_MODAL, params));

  it.each([
    ["ios", "Touch ID", ExtraIdentificationType.TOUCH_ID],
    ["android", "Fingerprint", ExtraIdentificationType.FINGERPRINT],
    ["android", "Face ID", ExtraIdentificationType.FACE_ID],
  ] as const)("on %s a check by %s is stored as %s", async (system, sensor, kept) => {
    const restore = jest.replaceProperty(Platform, "OS", system);
    await startSession(backend);
    renderAccount();
    open({ extraIdentificationType: sensor });
    await waitFor(() => expect(isOpen()).toBe(false));
    expect(await storedLogin()).toMatchObject({ extraIdentification: kept, userLogged: true });
    restore.restore();
  });

  it("closes nothing but itself when the caller has gone back already", async () => {
    await startSession(backend);
    renderAccount();
    act(() => navigate(EScreenConstants.LOGIN_SCREEN));
    open({ onActivatePressed: goBack });
    await waitFor(() => expect(isOpen()).toBe(false));
    expect(isRouteActive(EScreenConstants.LOGIN_SCREEN)).toBe(true);
  });

  it("stores nothing after a failed check, and stays open until it is cancelled", async () => {
    jest.mocked(authenticate).mockRejectedValueOnce(Object.assign(new Error(), { name: "AuthenticationFailed" }));
    await startSession(backend);
    renderAccount();
    open({ forActivation: true });
    await press("Activar");
    expect(await screen.findByText(/demasiados intentos/)).toBeOnTheScreen();
    expect(screen.getAllByRole("button")).toHaveLength(1);
    expect((await storedLogin()).extraIdentification).toBeFalsy();
    await press("Cancelar");
    expect(isOpen()).toBe(false);
  });

  it("is offered once to a member whose phone has a sensor", async () => {
    await startSession(backend);
    AppStore.dispatch(MasterDataSliceActions.resetReducerLogOut());
    renderAccount();
    await openExtraIdentificationModalIfNeeded();
    expect(isOpen()).toBe(false);

    AppStore.dispatch(MasterDataSliceActions.updateDeviceBiometryType({ type: "Face ID" }));
    const answered = openExtraIdentificationModalIfNeeded();
    await screen.findByText("Usar Face ID");
    await press("No activar");
    await answered;
    await openExtraIdentificationModalIfNeeded();
    expect(isOpen()).toBe(false);
  });

  it("logs a member of the new service back in, once per start", async () => {
    await startSession(backend, { isVisitor: true, onNewService: true });
    await OriginalStorageModel.UserLogin.saveIntoStorage({
      refresh_token: createToken("refresh", backend.world.members[0].id, 60),
      extraIdentification: ExtraIdentificationType.FACE_ID,
      userLogged: false,
    });
    renderAccount();
    await act(openExtraIdentificationV2IfNeeded);
    expect(isUserLogged()).toBe(true);
    expect(isRouteActive(EScreenConstants.HOME_SCREEN)).toBe(true);

    await OriginalStorageModel.UserLogin.saveIntoStorage({ userLogged: false });
    await openExtraIdentificationV2IfNeeded();
    expect(isOpen()).toBe(false);
  });

  it("is agreed to at the login with a password, and lets the member in again after a log-out", async () => {
    const { logIn } = await startSession(backend, { isVisitor: true });
    AppStore.dispatch(MasterDataSliceActions.updateDeviceBiometryType({ type: "Fingerprint" }));
    renderAccount();
    act(() => navigate(EScreenConstants.LOGIN_SCREEN));
    await user.type(screen.getByLabelText(/^DNI/), "12345678Z");
    await user.type(screen.getByLabelText(/^Contraseña/), PASSWORD);
    await press("Acceder");
    await waitFor(() => expect(isOpen()).toBe(true));
    await press("Activar");
    await waitFor(() => expect(isRouteActive(EScreenConstants.HOME_SCREEN)).toBe(true));

    await act(() => LoginUtils.logOutUser());
    expect(isUserLogged()).toBe(false);
    act(() => navigate(EScreenConstants.LOGIN_SCREEN));
    await waitFor(() => expect(isUserLogged()).toBe(true));
    await waitFor(() => expect(isRouteActive(EScreenConstants.HOME_SCREEN)).toBe(true));
    const [{ document, passwordDigest }] = backend.world.members;
    expect(logIn).toHaveBeenCalledWith(document, passwordDigest);
  });
});
