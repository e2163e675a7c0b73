import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { MasterDataSliceActions } from "#/core/state/MasterDataReducer";
import { LoginUtilsV1 } from "#/features/account/services/LoginUtilsV1";
import { isNfcOn } from "#/platform/nfc";
import { fillPorts } from "#/shell/fillPorts";
import { useDevBackend } from "../../../dev-backend/testing/useDevBackend";
import { createMembers, PASSWORD } from "../../../dev-backend/world/members";
import { initializeApp } from "./initializeApp";

jest.mock("#/platform/nfc", () => ({ isNfcOn: jest.fn() }));

const [{ document }] = createMembers();
const { ChequesGuardados, EnvText } = OriginalStorageModel;

describe("the start", () => {
  const backend = useDevBackend();
  beforeAll(fillPorts);

  it.each([
    ["keeps the vouchers that a member saved while NFC is on", true, ["77"]],
    ["drops them when NFC was switched off meanwhile", false, []],
  ])("%s", async (_, isOn, numbers) => {
    await EnvText.saveIntoStorage({ useV2: false });
    await RemoteConfig.updateValues(0);
    await LoginUtilsV1.loginUser(document, PASSWORD);
    await ChequesGuardados.saveIntoStorage({ cheques: [{ ncorof: "77" }] });
    AppStore.dispatch(MasterDataSliceActions.updateNfcSupport({ supports: true }));
    jest.mocked(isNfcOn).mockResolvedValue(isOn);
    await initializeApp();
    expect(Object.keys(AppStore.getState().UserReducer.chequesGuardados)).toEqual(numbers);
  });

  it("goes on with the stored member while other services hang", async () => {
    await EnvText.saveIntoStorage({ useV2: false });
    await RemoteConfig.updateValues(0);
    await LoginUtilsV1.loginUser(document, PASSWORD);
    const hangs = { delayMs: 60_000, times: 9 };
    for (const call of [
      "GET /values",
      "GET /V1_Account/getSocio",
      "POST /api/customers/{code}/new_customer",
      "GET /labels/es_ES.json",
    ]) {
      backend.failNext(call, hangs);
    }
    jest.useFakeTimers();
    const start = initializeApp().then(() => "started");
    await jest.advanceTimersByTimeAsync(7000);
    jest.useRealTimers();
    expect(await Promise.race([start, "waiting"])).toBe("started");
    expect(isUserLogged()).toBe(true);
  });
});
