import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { digestOf, PASSWORD } from "../../../../dev-backend/world/members";
import type { UserEntity } from "../model/UserEntity";
import { renderAccount } from "../testing/renderAccount";

describe("passwords", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();
  const press = (name: string) => user.press(screen.getByRole("button", { name }));
  const type = (label: string, text: string) => user.type(screen.getByLabelText(new RegExp(`^${label}`)), text);

  const NEW_PASSWORD = "Cesta.2028";

  describe("a new password", () => {
    const isOpen = () => isRouteActive(EModalConstants.CHANGE_PASSWORD_MODAL);

    async function open({ onNewService = false } = {}) {
      await startSession(backend, { onNewService });
      await OriginalStorageModel.UserLogin.saveIntoStorage(AppStore.getState().UserReducer.userLogin);
      const datosPersonales = { contacto: { email: backend.world.members[0].email } };
      AppStore.dispatch(UserSliceActions.updateUserData({ values: { datosPersonales } as UserEntity }));
      renderAccount();
      act(() => navigate(EModalConstants.CHANGE_PASSWORD_MODAL));
    }

    it("shows every error at once and sends nothing", async () => {
      await open();
      await type("Contraseña actual", "Otra2027!!");
      await type("Nueva contraseña", "Corta.208");
      await type("Confirmar nueva contraseña", NEW_PASSWORD);
      await press("Cambiar");
      expect(await screen.findByText("La contraseña ingresada no coincide con la actual.")).toBeOnTheScreen();
      expect(screen.getByText(/^Seguridad: Debe contener/)).toBeOnTheScreen();
      expect(screen.getByText("Las contraseñas ingresadas no coinciden.")).toBeOnTheScreen();
      expect(backend.callsTo("PUT /V1_Account/changePassword")).toEqual([]);
    });

    it.each([
      ["old", false],
      ["new", true],
    ])("replaces the last one at the %s service", async (_, onNewService) => {
      await open({ onNewService });
      if (!onNewService) await type("Contraseña actual", PASSWORD);
      await type("Nueva contraseña", NEW_PASSWORD);
      await type("Confirmar nueva contraseña", NEW_PASSWORD);
      await press("Cambiar");
      expect(await screen.findByText("¡Contraseña actualizada correctamente!")).toBeOnTheScreen();
      expect(isOpen()).toBe(false);
      expect(backend.world.members[0].passwordDigest).toBe(digestOf(NEW_PASSWORD));
    });

    it("stays open when the service fails", async () => {
      await open();
      backend.failNext("PUT /V1_Account/changePassword", { status: 500 });
      await type("Contraseña actual", PASSWORD);
      await type("Nueva contraseña", NEW_PASSWORD);
      await type("Confirmar nueva contraseña", NEW_PASSWORD);
      await press("Cambiar");
      expect(await screen.findByText(/No ha sido posible actualizar la contraseña/)).toBeOnTheScreen();
      await press("Aceptar");
      expect(isOpen()).toBe(true);
    });
  });

  describe("a forgotten password", () => {
    const isOpen = () => isRouteActive(EModalConstants.RECOVER_PASSWORD_MODAL);
    const calls = () => backend.callsTo("GET /V1_Account/resetPass");

    beforeEach(async () => {
      await startSession(backend, { isVisitor: true });
      renderAccount();
      act(() => navigate(EModalConstants.RECOVER_PASSWORD_MODAL));
    });

    it("is replaced by way of an e-mail", async () => {
      await press("Aceptar");
      expect(screen.getByText("Debes introducir un email válido")).toBeOnTheScreen();
      await type("Email", backend.world.members[0].email);
      await press("Aceptar");
      expect(await screen.findByText(/Se ha enviado un correo/)).toBeOnTheScreen();
      expect(isOpen()).toBe(false);
      expect(calls()).toHaveLength(1);
      await waitFor(() => expect(isRouteActive(EModalConstants.TEXT_MODAL)).toBe(true));
    });

    it.each([
      ["an unknown address", undefined, /Hemos tenido problemas para encontrar tu cuenta/],
      ["a failing service", { status: 500 }, /Algo no fue como esperábamos/],
    ])("says what is wrong: %s", async (_, failure, text) => {
      if (failure) backend.failNext("GET /V1_Account/resetPass", failure);
      await type("Email", "nadie@example.com");
      await press("Aceptar");
      expect(await screen.findByText(text)).toBeOnTheScreen();
      expect(screen.queryByText(/success/)).toBeNull();
    });
  });
});
