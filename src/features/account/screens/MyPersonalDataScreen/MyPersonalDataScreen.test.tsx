import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { BackHandler, Text } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { DecisionModal } from "#/ui/modals/DecisionModal";
import { ErrorDialogModal } from "#/ui/modals/ErrorDialogModal";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { TextModal } from "#/ui/modals/TextModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { placesOf } from "../../../../../dev-backend/world/places";
import { SelectStreetScreen } from "../SelectStreetScreen/SelectStreetScreen";
import { MyPersonalDataScreen } from "./MyPersonalDataScreen";

const Profile = () => <Text>Perfil</Text>;
const user = userEvent.setup();
const onBack = jest.spyOn(BackHandler, "addEventListener");

const STORE_USER = "/V1.0/user/{id}";
const NEW_UPDATE = "PATCH /rest/app/socio";
const SPLIT_CODE = "46711";

const press = (name: string) => user.press(screen.getByRole("button", { name }));
const field = (label: string) => screen.getByLabelText(new RegExp(`^${label}(\\.|$)`));
const textOf = (label: string) => field(label).props.value;

async function write(label: string, text: string) {
  await user.clear(field(label));
  if (text) await user.paste(field(label), text);
}

async function openScreen() {
  renderRoutes(
    {
      [EScreenConstants.PROFILE_SCREEN]: Profile,
      [EScreenConstants.MY_PERSONAL_DATA_SCREEN]: MyPersonalDataScreen,
      [EScreenConstants.SELECT_STREET_SCREEN]: SelectStreetScreen,
    },
    {
      [EModalConstants.TEXT_MODAL]: TextModal,
      [EModalConstants.DECISION_MODAL]: DecisionModal,
      [EModalConstants.ERROR_DIALOG_MODAL]: ErrorDialogModal,
      [EModalConstants.GENERAL_CONNECTION_ERROR_MODAL]: GeneralConnectionErrorModal,
    },
  );
  act(() => navigate(EScreenConstants.MY_PERSONAL_DATA_SCREEN));
}

let skippedMs = 0;
jest.spyOn(performance, "now").mockImplementation(() => Date.now() + skippedMs);

async function edit() {
  await openScreen();
  await screen.findByRole("button", { name: "Editar" });
  await press("Editar");
  // Without a pause, a tap on "Guardar" would count as the second half of a double tap.
  skippedMs += 300;
}

describe("the member's data", () => {
  const backend = useDevBackend();
  const sentTo = (call: string) => backend.callsTo(call).map(({ body }) => JSON.parse(body));
  const sentPhones = () => sentTo(`PUT ${STORE_USER}`).map(({ personalInfo }) => personalInfo.phone1);

  async function start(onNewService: boolean) {
    AppStore.dispatch(TolUserDataReducerSliceActions.onResetReducer());
    fillStoreLoginPort({ setUserSelectedAddress: async () => {}, refreshShoppingCart: async () => {} });
    await startSession(backend, { onNewService });
  }

  describe.each([
    {
      service: "old",
      onNewService: false,
      update: "PUT /V1_Account/updateUser",
      lookUp: "GET /V1_sistemas/getProvincias",
    },
    { service: "new", onNewService: true, update: NEW_UPDATE, lookUp: "GET /rest/app/callejero-cp" },
  ])("at the $service member service", ({ onNewService, update, lookUp }) => {
    beforeEach(() => start(onNewService));

    it("are shown, and only what has changed is saved", async () => {
      await edit();
      expect(["Nombre", "Fecha de nacimiento", "Sexo", "Nacionalidad"].map(textOf)).toEqual([
        "Empar Ferrandis Lloret",
        "14/05/1981",
        "Mujer",
        "España",
      ]);
      await write("Móvil", "611222333");
      await write("Escalera", "");
      await press("Guardar");
      await screen.findByRole("button", { name: "Editar" });
      expect(sentTo(update)).toEqual([{ movil: "611222333", escalera: "" }]);
      expect(sentPhones()).toEqual([]);
      expect(textOf("Móvil")).toBe("611222333");
    });

    it("can be read while the service is slow", async () => {
      const { letGo } = backend.holdNext(onNewService ? "GET /rest/app/socio" : "GET /V1_Account/getSocio");
      await openScreen();
      expect(textOf("Documento de identidad")).toBe("12345678Z");
      await letGo();
      await screen.findByRole("button", { name: "Editar" });
    });

    it("keep what was typed when a save fails, and a second try sends only what is still unsaved", async () => {
      await edit();
      await write("Teléfono de contacto tienda online", "611222333");
      await write("Teléfono", "961112233");
      backend.failNext(update, { status: 500 });
      await press("Guardar");
      await user.press(await screen.findByRole("button", { name: "OK" }));
      expect(textOf("Teléfono")).toBe("961112233");

      await press("Guardar");
      await screen.findByRole("button", { name: "Editar" });
      expect(sentPhones()).toEqual(["611222333"]);
      expect(sentTo(update)).toEqual([{ telefono: "961112233" }, { telefono: "961112233" }]);
    });

    it("keep the town of a postal code that several towns share", async () => {
      const [, town] = placesOf(SPLIT_CODE);
      Object.assign(backend.world.members[0].address, town);
      await edit();
      await waitFor(() => expect(backend.callsTo(lookUp)).not.toHaveLength(0));
      await write("Móvil", "611222333");
      await press("Guardar");
      await screen.findByRole("button", { name: "Editar" });
      expect(sentTo(update)).toEqual([{ movil: "611222333" }]);
    });
  });

  it("cannot be edited while the sign-up is being processed", async () => {
    await start(true);
    backend.world.members[0].code = "";
    await edit();
    expect(screen.getByText(/Estamos procesando tu solicitud de alta/)).toBeOnTheScreen();
    expect(screen.queryByRole("button", { name: "Guardar" })).toBeNull();
  });

  it("remind the member of an e-mail that waits for confirmation", async () => {
    await start(true);
    backend.world.members[0].pendingEmail = "nueva@example.com";
    await openScreen();
    expect(await screen.findByText(/necesitamos que valides el email/)).toBeOnTheScreen();
  });

  describe("while they are edited", () => {
    beforeEach(() => start(true));

    it.each([
      ["Teléfono", "12345678", "Introduce un teléfono válido"],
      ["Móvil", "000000000", "Introduce un teléfono válido"],
      ["Teléfono de contacto tienda online", "", "Introduce un teléfono válido"],
      ["Email", "empar@", "Introduce un email válido"],
      ["Código postal", "4600", "Introduce un código postal válido"],
    ])("are not sent with a wrong field: %s", async (label, text, error) => {
      await edit();
      await write(label, text);
      await press("Guardar");
      expect(screen.getByLabelText(`${label}. ${error}`)).toBeOnTheScreen();
      expect([...sentTo(NEW_UPDATE), ...sentPhones()]).toEqual([]);
    });

    it("need at least one way to reach the member", async () => {
      await edit();
      for (const label of ["Teléfono", "Móvil", "Email"]) await write(label, "");
      await press("Guardar");
      expect(screen.getByRole("header", { name: "Datos de contacto" })).toBeOnTheScreen();
      expect(sentTo(NEW_UPDATE)).toEqual([]);
    });

    it("can be edited before the online store has answered, and its late answer overwrites nothing", async () => {
      const phone = "Teléfono de contacto tienda online";
      const { letGo } = backend.holdNext(`GET ${STORE_USER}`);
      await edit();
      await write(phone, "611222333");
      await act(letGo);
      // One of the two calls belongs to the store's login.
      expect(backend.callsTo(`GET ${STORE_USER}`)).toHaveLength(2);
      expect(textOf(phone)).toBe("611222333");
    });

    it("say that an e-mail belongs to somebody else", async () => {
      await edit();
      await write("Email", backend.world.members[1].email);
      await press("Guardar");
      expect(await screen.findByText(/ya está en uso/)).toBeOnTheScreen();
    });

    it("come back when the device's back button discards the changes", async () => {
      await edit();
      await write("Email", "otra@example.com");
      act(() => void onBack.mock.lastCall?.[1]({ type: "hardwareBackPress", timeStamp: 0 }));
      await press("Descartar");
      expect(textOf("Email")).toBe("empar.ferrandis@example.com");
      expect(screen.getByRole("button", { name: "Editar" })).toBeOnTheScreen();
    });
  });
});
