import { waitFor } from "@testing-library/react-native";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { MasterDataSliceActions } from "#/core/state/MasterDataReducer";
import { EAvatarCode } from "#/features/account/model/AvatarReducer";
import { AvatarUtils } from "#/features/account/services/AvatarUtils";
import { LoginUtils } from "#/features/account/services/LoginUtils";
import { LoginUtilsV1 } from "#/features/account/services/LoginUtilsV1";
import { OrderTypeUtils } from "#/features/catalogue/services/OrderTypeUtils";
import { userChequesRepository } from "#/features/vouchers/data/userChequesRepository";
import { isNfcOn } from "#/platform/nfc";
import * as secureStore from "#/platform/secureStore";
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

  it("lets the stored member in while other services hang", async () => {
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

  it("shows nothing of a member who is refused while their records are still being read", async () => {
    const held = () => {
      const { AvatarReducer, ChequesReducer, OrderTypeReducer } = AppStore.getState();
      return { AvatarReducer, lastCheque: ChequesReducer.lastCheque, OrderTypeReducer };
    };
    await EnvText.saveIntoStorage({ useV2: false });
    await RemoteConfig.updateValues(0);
    await LoginUtils.logOutUser();
    const visitor = held();
    await LoginUtilsV1.loginUser(document, PASSWORD);
    await AvatarUtils.getInstance().storeUserAvatar(EAvatarCode.NERD_CHERRY);
    await OrderTypeUtils.getInstance().storeUserOrderType(7);
    await userChequesRepository.getLastCheque();

    const { getItem } = secureStore;
    const reading = jest.spyOn(secureStore, "getItem").mockImplementation(async (key) => {
      const text = await getItem(key);
      const isSlow = ["UserAvatar", "UserCheques", "UserOrder"].includes(key);
      if (isSlow) await waitFor(() => expect(isUserLogged()).toBe(false));
      return text;
    });
    backend.failNext("POST /api/customers/{code}/new_customer", { status: 403 });
    await initializeApp();
    reading.mockRestore();
    expect(held()).toEqual(visitor);
  });
});
