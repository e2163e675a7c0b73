import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { Modal, Text, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { endBackPause, navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { UserSliceActions } from "#/core/state/UserReducer";
import * as crashReporter from "#/platform/crashReporter";
import * as secureStore from "#/platform/secureStore";
import { DecisionModal } from "#/ui/modals/DecisionModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { AvatarUtils } from "../../services/AvatarUtils";
import { LoginUtils } from "../../services/LoginUtils";
import { AvatarSelectorScreen } from "../AvatarSelectorScreen/AvatarSelectorScreen";
import { ProfileScreen } from "./ProfileScreen";

const Start = () => <Text>Inicio</Text>;
const user = userEvent.setup();

const press = (name: string) => user.press(screen.getByRole("button", { name }));

/** After a logout the app restarts at the main stack. Here a text stands in for the splash screen. */
function renderProfile() {
  renderRoutes(
    {
      [EScreenConstants.MAIN_STACK]: Start,
      [EScreenConstants.PROFILE_SCREEN]: ProfileScreen,
      [EScreenConstants.AVATAR_SELECTOR_SCREEN]: AvatarSelectorScreen,
    },
    { [EModalConstants.DECISION_MODAL]: DecisionModal },
  );
  act(() => navigate(EScreenConstants.PROFILE_SCREEN));
}

describe("the profile", () => {
  const backend = useDevBackend();

  beforeEach(async () => {
    await startSession(backend);
    await LoginUtils.updateUser();
  });
  afterEach(() => jest.restoreAllMocks());

  it("shows the member's name, and that a missing member number is being processed", () => {
    renderProfile();
    expect(screen.getByRole("header", { name: "Empar Ferrandis Lloret" })).toBeOnTheScreen();
    const { userData } = AppStore.getState().UserReducer;
    act(
      () =>
        void AppStore.dispatch(
          UserSliceActions.updateUserData({ values: userData && { ...userData, codigoSocio: "" } }),
        ),
    );
    expect(screen.getByText("Nº Socio En proceso")).toBeOnTheScreen();
  });

  describe("logs the member out", () => {
    const open = async () => {
      renderProfile();
      jest.spyOn(View.prototype, "measureInWindow").mockImplementation((done) => done(300, 50, 36, 36));
      await press("Más opciones");
      await press("Cerrar sesión");
      act(() => screen.UNSAFE_getByType(Modal).props.onDismiss());
      await screen.findByText("¿Quieres cerrar sesión?");
    };

    it("only after they confirm", async () => {
      await open();
      await press("Cancelar");
      expect(isUserLogged()).toBe(true);
      expect(screen.getByRole("header", { name: /Empar/ })).toBeOnTheScreen();
    });

    it.each([
      ["and starts anew", () => {}],
      [
        "also when the device cannot delete its records",
        () => jest.spyOn(secureStore, "getAllKeys").mockRejectedValue(new Error()),
      ],
    ])("%s", async (_, prepare) => {
      await open();
      prepare();
      await press("Cerrar sesión");
      expect(await screen.findByText("Inicio")).toBeOnTheScreen();
      expect(isUserLogged()).toBe(false);
      expect(AppStore.getState().UserReducer.userData).toBeUndefined();
    });
  });

  it("shows the device's id after eleven taps on the version", async () => {
    const notifyError = jest.spyOn(crashReporter, "notifyError");
    renderProfile();
    const tap = () => user.press(screen.getByText(/^Versión/));
    for (let taps = 0; taps < 10; taps++) await tap();
    expect(screen.queryByText("phone")).toBeNull();
    expect(notifyError).not.toHaveBeenCalled();
    await tap();
    expect(await screen.findByText("phone")).toBeOnTheScreen();
    await tap();
    expect(notifyError.mock.calls).toEqual([[new Error("Test")], [new Error("Test")]]);
  });

  it("keeps each member's own avatar", async () => {
    const choose = async (number: number) => {
      await press("Selecciona un avatar");
      expect(screen.queryByRole("radio", { checked: true })).toBeNull();
      await user.press(screen.getByRole("radio", { name: `Selecciona un avatar, ${number}` }));
      endBackPause();
      await press("Aceptar");
    };
    const avatar = () => AppStore.getState().AvatarReducer.avatar;
    const enterAs = async (codigoSocio: string) => {
      const { userData } = AppStore.getState().UserReducer;
      act(
        () =>
          void AppStore.dispatch(UserSliceActions.updateUserData({ values: userData && { ...userData, codigoSocio } })),
      );
      await act(() => AvatarUtils.getInstance().loadUserAvatar());
    };

    renderProfile();
    await choose(12);
    expect(avatar()).toBe(11);
    await enterAs("2");
    expect(avatar()).toBeUndefined();
    await choose(3);
    await waitFor(async () => {
      await enterAs(backend.world.members[0].code);
      expect(avatar()).toBe(11);
    });
  });
});
