/*
 * Runs the login services against the development backend to check how a session is renewed, kept
 * or ended. Most cases choose the old or the new member service, log in, make that login a day old
 * and start again, then look at the calls that the backend received and at what storage and the
 * store hold. Navigation is mocked, so a message to the member shows up as a call of `navigate`.
 * The last case turns to the online store, whose own login has to be complete before other calls
 * go out.
 */
import { waitFor } from "@testing-library/react-native";
import { dayjs } from "#/core/model/dayjs";
import { navigate, whenDrawn } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { logIntoStore } from "#/core/requests/storeLogin";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { TaskGetUserData } from "#/features/account/api/memberCallsV1";
import { ExtraIdentificationType } from "#/features/account/model/UserLogin";
import { LoginUtils } from "#/features/account/services/LoginUtils";
import { LoginUtilsV1 } from "#/features/account/services/LoginUtilsV1";
import { loggedUserExtraInfos } from "#/features/account/services/startGettingLoggedUserExtraInfos";
import { TaskTolGetStreetTypeList } from "#/features/delivery/api/addressCalls";
import { pushTags } from "#/features/notifications/services/pushTags";
import { userChequesRepository } from "#/features/vouchers/data/userChequesRepository";
import { getAllKeys, removeItem } from "#/platform/secureStore";
import { createToken } from "../../dev-backend/members";
import { useDevBackend } from "../../dev-backend/testing/useDevBackend";
import { createMembers, digestOf, PASSWORD, TWO_FACTOR_CODE } from "../../dev-backend/world/members";
import { fillPorts } from "./fillPorts";

jest.mock("#/core/navigation/navigationRef");

const [empar, joan] = createMembers();
const { EnvText, UserData, UserLogin } = OriginalStorageModel;
const LOGIN = "POST /V1_auth/login_v2";
const RECORD = "GET /V1_Account/getSocio";

describe("the session behind the requests", () => {
  const backend = useDevBackend();

  // The requests reach the login services through the ports, so these must be filled before the
  // first case sends anything.
  beforeAll(fillPorts);
  beforeEach(() => {
    jest.mocked(navigate).mockClear();
    // The automatic mock would swallow the callback, and a modal that waits for the drawn screen
    // would never reach `navigate`. Here the callback runs at once.
    jest.mocked(whenDrawn).mockImplementation((show) => show());
  });

  // Logs out first, so that no session of the case before is left, and stores the choice of the
  // service before the remote values are loaded anew.
  async function startOn(useV2: boolean) {
    await LoginUtils.logOutUser(true);
    await EnvText.saveIntoStorage({ useV2 });
    await RemoteConfig.updateValues(0);
  }

  /** Makes the stored login a day old, as the next day's start finds it. */
  async function sleepOver() {
    const yesterday = dayjs().subtract(1, "day").toDate();
    // Just the dates and the token are given, as the renewal still needs the rest of the stored
    // login.
    await UserLogin.saveIntoStorage({ loginDate: yesterday, tokenDateExpires: yesterday, token: "of yesterday" });
    // What was cached under a "TTL_" key would still be fresh, since no real time has passed.
    // Removing it makes the start ask the services again.
    for (const key of await getAllKeys()) if (key.startsWith("TTL_")) await removeItem(key);
    // Empties the list in place, so that the counts below leave out the first login and cover only
    // what the new day causes.
    backend.calls.length = 0;
  }

  /** As at the start of the app: the stored member is logged in at once, and then the services are asked. */
  async function start() {
    await LoginUtils.loadLastUserLogIn();
    await loggedUserExtraInfos();
  }

  it("lasts into a new day at the old member service", async () => {
    await startOn(false);
    await LoginUtilsV1.loginUser(empar.document, PASSWORD);
    await sleepOver();
    await start();
    expect(isUserLogged()).toBe(true);
    // The one call is the renewal, as `sleepOver` has dropped the login that came before it.
    expect(backend.callsTo(LOGIN)).toHaveLength(1);
    expect(dayjs((await UserLogin.loadFromStorage()).loginDate).isSame(dayjs(), "day")).toBe(true);
  });

  it("tags the device with a member's code that was assigned since the last start", async () => {
    await startOn(false);
    await LoginUtilsV1.loginUser(empar.document, PASSWORD);
    await sleepOver();
    // Takes the code out of the stored member only; the backend still has it, so the start meets a
    // code that is new to the device.
    await UserData.saveIntoStorage({ Codigo_socio: undefined });
    // The spy comes after the first login, so a tag that this login set cannot satisfy the check.
    const tag = jest.spyOn(pushTags, "addTag");
    await start();
    expect(tag).toHaveBeenCalledWith("CODIGO_SOCIO", empar.code);
  });

  it("asks the old member service once for the member and for the voucher of the home", async () => {
    await startOn(false);
    await LoginUtilsV1.loginUser(empar.document, PASSWORD);
    await sleepOver();
    // Keeps the answer back so that both askers overlap. Once the start's request has come, the
    // voucher is asked for, and only then is the answer let go. Without the hold the first request
    // could be over before the second asker begins, and the case would not show that they share
    // one call.
    const record = backend.holdNext(RECORD);
    const starting = start();
    await record.hasCome;
    const voucher = userChequesRepository.getLastCheque();
    await record.letGo();
    await Promise.all([starting, voucher]);
    expect(backend.callsTo(RECORD)).toHaveLength(1);
  });

  it("lasts into a new day at the new member service", async () => {
    await startOn(true);
    await LoginUtils.loginUser(createToken("code", empar.id, 60));
    await sleepOver();
    // The number changes at the backend after the login, so the store can only show "600111222" if
    // the start loads the member again.
    backend.world.members[0].mobile = "600111222";
    await start();
    expect(AppStore.getState().UserReducer.userData?.datosPersonales.contacto.movil).toBe("600111222");
    expect(backend.callsTo("POST /oauth2/token")).toHaveLength(1);
  });

  it("asks for the two-factor code on a new day, with a single e-mail", async () => {
    await startOn(false);
    await LoginUtilsV1.loginUser(joan.document, PASSWORD, TWO_FACTOR_CODE);
    // The login above gave the code. With the known devices cleared, the renewal has to ask for it
    // once more.
    backend.world.identity.trustedDevices.clear();
    await sleepOver();
    await LoginUtils.loadLastUserLogIn();
    // Another call of the home does not cause a second e-mail.
    await new TaskGetUserData().executeAsPromise().catch(() => {});
    // The modal may open after the calls above have settled, hence the wait.
    await waitFor(() => expect(navigate).toHaveBeenCalledWith("DobleFactorModal", expect.anything()));
    expect(backend.callsTo(LOGIN)).toHaveLength(1);
  });

  it("survives a renewal whose answer holds no tokens", async () => {
    await startOn(true);
    await LoginUtils.loginUser(createToken("code", empar.id, 60));
    await sleepOver();
    // The status says success while the body is empty, so a check of the status alone would not
    // notice that the tokens are missing.
    backend.failNext("POST /oauth2/token", { status: 200, body: {} });
    await start();
    expect(isUserLogged()).toBe(true);
    // The old refresh token has to stay in storage, or the next renewal would have nothing to
    // send.
    expect((await UserLogin.loadFromStorage()).refresh_token).toBeTruthy();
  });

  it.each([
    ["a password that was changed elsewhere", false, LOGIN, { status: 200, body: { success: 0 } }],
    ["a refresh token that is no longer taken", true, "POST /oauth2/token", { status: 400 }],
  ])("ends at the start with %s", async (_, useV2, renewal, refusal) => {
    await startOn(useV2);
    if (useV2) await LoginUtils.loginUser(createToken("code", empar.id, 60));
    else await LoginUtilsV1.loginUser(empar.document, PASSWORD);
    await sleepOver();
    // Set after the first login, which would otherwise take the refusal itself.
    backend.failNext(renewal, refusal);

    await start();
    expect(isUserLogged()).toBe(false);
    // The start goes on to ask the services after the refusal, yet the member may be told only
    // once.
    expect(navigate).toHaveBeenCalledTimes(1);
    // Of the stored login just the name remains: the document at the old service, "-" at the new
    // one. Tokens and dates have to be gone.
    expect(await UserLogin.loadFromStorage()).toEqual({ login: useV2 ? "-" : empar.document });
    expect(AppStore.getState().UserReducer.userData).toBeUndefined();
  });

  it("reports a password that was changed elsewhere, even if the online store refuses it first", async () => {
    await startOn(false);
    await LoginUtilsV1.loginUser(empar.document, PASSWORD);
    await sleepOver();
    backend.world.members[0].passwordDigest = digestOf("Mercat2028!");
    // Holds back the member service's refusal so that the online store's comes first. The order is
    // fixed by waiting for the store's 403 before `letGo`; left to chance, the case could pass
    // without ever meeting it.
    const refusal = backend.holdNext(LOGIN);
    await LoginUtils.loadLastUserLogIn();
    const storeLogin = logIntoStore();
    await waitFor(() => expect(backend.callsTo("POST /V3.0/account/token")[0]?.status).toBe(403));
    await refusal.letGo();
    // This login is bound to the refused password, so its own failure is of no interest here.
    await storeLogin.catch(() => {});
    expect(isUserLogged()).toBe(false);
    expect(navigate).toHaveBeenCalledWith("TextModal", expect.anything());
  });

  it.each([
    ["opens again with the login by a sensor", undefined],
    ["stays closed when the service refuses the sensor's login", LOGIN],
    ["stays closed when the member cannot be loaded", "GET /V1_Account/getSocio"],
  ])("%s", async (_, refusal) => {
    await startOn(false);
    await LoginUtilsV1.loginUser(empar.document, PASSWORD);
    // The sensor has to be stored while the member is still logged in, as the logout that follows
    // must leave it in place for the next login.
    await LoginUtils.updateUserExtraIdentificationType(ExtraIdentificationType.TOUCH_ID);
    await LoginUtils.logOutUser();
    await LoginUtils.userLoggedUsingExtraIdentification();

    if (refusal) backend.failNext(refusal, { status: 500 });
    // A rejection becomes the value of `failure`, so one line serves the rows that succeed and
    // those that fail.
    const failure = await LoginUtils.loadLastUserLogIn(true).catch((reason) => reason);
    expect([Boolean(failure), isUserLogged()]).toEqual(refusal ? [true, false] : [false, true]);
    const { codigoSocio } = AppStore.getState().UserReducer.userData ?? {};
    expect(codigoSocio).toBe(refusal ? undefined : empar.code);
    expect(Boolean(AppStore.getState().UserReducer.userLogin.token)).toBe(!refusal);
    // Even after a failed login the sensor stays registered, so the member can try again with it.
    expect(await UserLogin.loadFromStorage()).toMatchObject({ userLogged: !refusal, extraIdentification: "Touch ID" });
  });
});

describe("the online store's login", () => {
  const backend = useDevBackend();
  beforeAll(fillPorts);

  it("chooses the delivery zone and loads the cart before any other call is sent", async () => {
    await LoginUtils.logOutUser(true);
    await RemoteConfig.updateValues(0);
    // The line is put into the backend's cart before the login, so the app can only know of it by
    // loading the cart.
    backend.world.carts[empar.id].lines.push({ productId: 70745, quantity: 2, remarks: "" });
    await LoginUtilsV1.loginUser(empar.document, PASSWORD);
    // With the answer about the user held back, the store's login stays half done. The second call
    // is made in that gap and has to wait for the zone like the first.
    const user = backend.holdNext("GET /V1.0/user/{id}");
    const getStreetTypes = () => new TaskTolGetStreetTypeList().makeCallWithTokenControl();
    const first = getStreetTypes();
    await user.hasCome;
    const second = getStreetTypes();
    user.letGo();
    await Promise.all([first, second]);
    const { ShoppingCarReducer, TolUserDataReducer } = AppStore.getState();
    expect(TolUserDataReducer).toMatchObject({ selectedZoneId: "323", selectedAddress: { zipCode: "46005" } });
    expect(ShoppingCarReducer.selectedProductsInfo).toMatchObject({ 70745: { quantity: 2 } });
    for (const call of ["GET /V2.0/shopping/cart", "GET /V1.0/commons/streettype"]) {
      // A call that went out before the zone was chosen would carry "0" in this header.
      expect(backend.callsTo(call).map(({ headers }) => headers.get("X-TOL-ZONE"))).not.toContain("0");
    }
  });
});
