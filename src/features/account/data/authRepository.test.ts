import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { applyLanguage } from "#/i18n/locale";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { digestOf } from "../../../../dev-backend/world/members";
import type { UserEntity } from "../model/UserEntity";
import { authRepository } from "./authRepository";

const { TolToken, UserLogin } = OriginalStorageModel;
const NEW_PASSWORD = "Otra & más+1";

describe("a new password", () => {
  const backend = useDevBackend();

  it("reaches the old member service as a digest, and makes the next call to the store log in anew", async () => {
    await startSession(backend);
    const { userLogin } = AppStore.getState().UserReducer;
    await UserLogin.saveIntoStorage(userLogin);
    await TolToken.saveIntoStorage({ access_token: "store" });

    await authRepository.setUserPassword(NEW_PASSWORD);
    expect(backend.world.members[0].passwordDigest).toBe(digestOf(NEW_PASSWORD));
    expect(AppStore.getState().UserReducer.userLogin.password).toBe(digestOf(NEW_PASSWORD));
    expect(await UserLogin.loadFromStorage()).toMatchObject({
      password: digestOf(NEW_PASSWORD),
      token: userLogin.token,
    });
    expect((await TolToken.loadFromStorage()).access_token).toBe("");
    const [{ query }] = backend.callsTo("PUT /V1_Account/changePassword");
    expect([...query.keys()]).toEqual(["token", "password", "newPassword"]);
  });

  it("is kept on the device even if the old member service's answer is lost", async () => {
    await startSession(backend);
    await UserLogin.saveIntoStorage(AppStore.getState().UserReducer.userLogin);
    backend.failNext("PUT /V1_Account/changePassword", { status: 0, isWorkDone: true });
    await authRepository.setUserPassword(NEW_PASSWORD);
    expect((await UserLogin.loadFromStorage()).password).toBe(backend.world.members[0].passwordDigest);
  });

  it("changes nothing on the device when the old member service refuses it", async () => {
    await startSession(backend);
    await UserLogin.saveIntoStorage({ password: "another" });
    await expect(authRepository.setUserPassword(NEW_PASSWORD)).rejects.toBe("ERROR_CONTRASEÑA_ANTERIOR_NO_COINCIDE");
    expect(await UserLogin.loadFromStorage()).toEqual({ password: "another" });
  });

  it.each([
    ["reaches the identity provider", "a+b&c@example.com", "a+b&c@example.com", undefined],
    ["needs a user there", "nobody@example.com", "someone@example.com", "NO_DATA"],
  ])("%s", async (_, email, emailThere, failure) => {
    await startSession(backend, { onNewService: true });
    const [member] = backend.world.members;
    member.email = emailThere;
    AppStore.dispatch(
      UserSliceActions.updateUserData({ values: { datosPersonales: { contacto: { email } } } as UserEntity }),
    );
    expect(await authRepository.setUserPassword(NEW_PASSWORD).catch((reason) => reason)).toBe(failure);
    expect(member.passwordDigest === digestOf(NEW_PASSWORD)).toBe(!failure);
  });
});

describe("the identity provider's login page", () => {
  const backend = useDevBackend();

  it("opens in the app's language", async () => {
    await startSession(backend, { onNewService: true });
    applyLanguage("ca");
    const { uri, redirectUrl } = authRepository.getLoginWebviewConfig();
    applyLanguage("es");
    const page = await fetch(uri);
    expect([page.status, await page.text()]).toEqual([200, expect.stringContaining("Inicia sessió")]);
    expect(uri).toContain(`redirect_uri=${encodeURIComponent(redirectUrl)}`);
  });

  it("does not exist with the old member service", async () => {
    await startSession(backend);
    expect(() => authRepository.getLoginWebviewConfig()).toThrow("NOT_AVAILABLE_IN_V1");
  });
});
