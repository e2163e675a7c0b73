import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { Text } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { endBackPause, goBack, navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { MasterDataSliceActions } from "#/core/state/MasterDataReducer";
import { I18nUtils } from "#/i18n/I18nUtils";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { TextModal } from "#/ui/modals/TextModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { SelectCommunicationChannelModal } from "../../modals/SelectCommunicationChannelModal";
import { ExtraIdentificationType } from "../../model/UserLogin";
import { LoginUtils } from "../../services/LoginUtils";
import { asUserChangeEcoTicketState } from "../../use-cases/memberChanges";
import { SettingsScreen } from "./SettingsScreen";

const Profile = () => <Text>Perfil</Text>;
const user = userEvent.setup();

const modals = {
  [EModalConstants.CHANGE_ECO_TICKET_MODAL]: () => <Text>¿Ticket digital?</Text>,
  [EModalConstants.SELECT_COMMUNICATION_CHANNEL_MODAL]: SelectCommunicationChannelModal,
  [EModalConstants.TEXT_MODAL]: TextModal,
  [EModalConstants.GENERAL_CONNECTION_ERROR_MODAL]: GeneralConnectionErrorModal,
};

async function openSettings() {
  await LoginUtils.updateUser();
  renderRoutes(
    { [EScreenConstants.PROFILE_SCREEN]: Profile, [EScreenConstants.SETTINGS_SCREEN]: SettingsScreen },
    modals,
  );
  act(() => navigate(EScreenConstants.SETTINGS_SCREEN, { changeChanelEvent: "CAMBIAR_CANAL" }));
  await screen.findByText("Privacidad", { includeHiddenElements: true });
}

const NO_MAIL = /^NO QUIERO recibir/;
const NO_ANALYSIS = /^NO QUIERO que analicen/;
const REMOTE_HELP = /^QUIERO/;

const switchOf = (name: string | RegExp) => screen.getByRole("switch", { name });
const isOn = (name: string | RegExp) => switchOf(name).props.value;
const flip = (name: string | RegExp) => fireEvent(switchOf(name), "valueChange", !isOn(name));
const pick = (name: string) => user.press(screen.getByRole("radio", { name }));
const isPicked = (name: string) => screen.queryByRole("radio", { name, checked: true }) !== null;
const settled = () => waitFor(() => expect(AppStore.getState().AppLoadingReducer.appIsLoading).toBe(false));

describe("the settings", () => {
  const backend = useDevBackend();
  const member = () => backend.world.members[0];

  afterEach(() => act(() => I18nUtils.setLocale("es")));

  describe.each([
    { service: "old", onNewService: false, update: "PUT /V1_Account/updateUser" },
    { service: "new", onNewService: true, update: "PATCH /rest/app/socio" },
  ])("at the $service member service", ({ onNewService, update }) => {
    beforeEach(() => startSession(backend, { onNewService }));

    it.each([
      [NO_MAIL, "refusesCommunications"],
      [NO_ANALYSIS, "refusesSegmentation"],
      [REMOTE_HELP, "allowsConnectOnBehalf"],
    ] as const)("switch %s at once, and back when the service fails", async (name, field) => {
      await openSettings();
      const before = member()[field];
      expect(isOn(name)).toBe(before);

      backend.failNext(update, { status: 500 });
      flip(name);
      expect(isOn(name)).toBe(!before);
      await user.press(await screen.findByRole("button", { name: "OK" }));
      expect(isOn(name)).toBe(before);

      flip(name);
      await waitFor(() => expect(member()[field]).toBe(!before));
      expect(isOn(name)).toBe(!before);
    });

    it("let the club write again to a member who had refused", async () => {
      member().refusesCommunications = true;
      await openSettings();
      expect(isPicked("Online")).toBe(false);
      await pick("Online");
      expect(await screen.findByText(/^Denegaste expresamente/)).toBeOnTheScreen();
      await user.press(screen.getByRole("button", { name: "Aceptar" }));

      flip(NO_MAIL);
      if (onNewService) {
        endBackPause();
        await user.press(screen.getByRole("button", { name: "Cerrar" }));
        expect(isOn(NO_MAIL)).toBe(true);
        flip(NO_MAIL);
        endBackPause();
        await pick("Online");
      }
      await waitFor(() => expect(isPicked("Online")).toBe(true));
      expect(isOn(NO_MAIL)).toBe(false);
      expect(member()).toMatchObject({ refusesCommunications: false, channel: "online" });
    });

    it("change the channel, unless the service fails", async () => {
      await openSettings();
      backend.failNext(onNewService ? update : "GET /V1_Account/changeCanalComunicacion", { status: 500 });
      await pick("Correo ordinario");
      await user.press(await screen.findByRole("button", { name: "OK" }));
      expect(isPicked("Online")).toBe(true);

      await pick("Correo ordinario");
      await waitFor(() => expect(isPicked("Correo ordinario")).toBe(true));
      expect(member().channel).toBe("post");
    });
  });

  it("leave the eco ticket's switch as it is until the member has confirmed", async () => {
    await startSession(backend);
    await openSettings();
    flip("Ticket digital");
    expect(await screen.findByText("¿Ticket digital?")).toBeOnTheScreen();
    act(goBack);
    expect(isOn("Ticket digital")).toBe(true);
    await act(() => asUserChangeEcoTicketState(false));
    expect(isOn("Ticket digital")).toBe(false);
  });

  it("change the language only once its labels have loaded", async () => {
    await startSession(backend);
    await openSettings();
    backend.failNext("GET /labels/vl_ES.json", { status: 500 });
    await pick("Valencià");
    await settled();
    expect(isPicked("Castellano")).toBe(true);

    await pick("Valencià");
    expect(await screen.findByRole("header", { name: "Les meues preferències" })).toBeOnTheScreen();
    expect(isPicked("En línia")).toBe(true);
    await waitFor(async () =>
      expect(await OriginalStorageModel.AppLanguage.loadFromStorage()).toMatchObject({ actualLanguage: "ca" }),
    );
  });

  it("switch off the login by a sensor without asking", async () => {
    await startSession(backend);
    AppStore.dispatch(MasterDataSliceActions.updateDeviceBiometryType({ type: ExtraIdentificationType.FACE_ID }));
    await LoginUtils.updateUserExtraIdentificationType(ExtraIdentificationType.FACE_ID);
    await openSettings();
    flip("Acceso usando tu rostro activado");
    expect(isOn("Acceso usando tu rostro desactivado")).toBe(false);
    await waitFor(async () =>
      expect(await OriginalStorageModel.UserLogin.loadFromStorage()).toMatchObject({ extraIdentification: "" }),
    );
  });

  it("are disabled while the sign-up is being processed", async () => {
    await startSession(backend, { onNewService: true });
    member().code = "";
    await openSettings();
    expect(screen.getByText(/^Estamos procesando tu solicitud de alta/)).toBeOnTheScreen();
    await user.press(screen.getByRole("button", { name: "Aceptar" }));
    const names = ["Ticket digital", NO_MAIL, NO_ANALYSIS, REMOTE_HELP];
    expect(names.map((name) => switchOf(name).props.disabled)).toEqual([true, true, true, true]);
    expect(screen.getByRole("radio", { name: "Online" })).toBeDisabled();
  });
});
