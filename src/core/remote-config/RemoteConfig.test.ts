import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { BuildConfig } from "#/platform/buildConfig";
import { remoteConfigClient } from "#/platform/remoteConfigClient";
import { RemoteConfig } from "./RemoteConfig";

jest.mock("#/platform/remoteConfigClient");
jest.mock("#/platform/buildConfig", () => ({
  BuildConfig: { ...jest.requireActual("#/platform/buildConfig").BuildConfig },
}));

const { setDefaults, fetchRemoteConfig, activateRemoteConfig, hasRemoteValues } = jest.mocked(remoteConfigClient);
const { getRemoteString, getRemoteNumber, getRemoteBoolean } = jest.mocked(remoteConfigClient);
const { copilot, EnvText, LastApiVersion } = OriginalStorageModel;

const setUp = (ENV: string, generation: string) => {
  Object.assign(BuildConfig, { ENV });
  getRemoteString.mockImplementation((key) => (key === "ob_api_version" ? generation : ""));
};

beforeEach(async () => {
  jest.resetAllMocks();
  for (const mock of [fetchRemoteConfig, setDefaults]) mock.mockResolvedValue(undefined);
  activateRemoteConfig.mockResolvedValue(true);
  hasRemoteValues.mockReturnValue(true);
  RemoteConfig.env = undefined;
  await OriginalStorageModel.removeAllItems();
});

it.each([
  ["prod", "V2", true, false],
  ["test", "V2", false, true],
  ["test", "V1", true, false],
  ["test", "", true, false],
  ["pre", "V1", true, true],
  ["pre", "V2", false, false],
])(
  "in %s, with %s in the remote configuration and %s on the device, the new service is in use: %s",
  async (env, version, useV2, isNew) => {
    setUp(env, version);
    await EnvText.saveIntoStorage({ useV2 });
    await RemoteConfig.updateValues();
    expect(RemoteConfig.getUseNewAPIVersion()).toBe(isNew);
  },
);

it("follows the remote value until the device's choice has been read", () => {
  setUp("pre", "V2");
  expect(RemoteConfig.getUseNewAPIVersion()).toBe(true);
});

it("starts with the device's choice even when the remote configuration does not answer", async () => {
  setUp("pre", "V1");
  await EnvText.saveIntoStorage({ useV2: true });
  fetchRemoteConfig.mockRejectedValue(new Error("offline"));
  await RemoteConfig.configure();
  expect(RemoteConfig.getUseNewAPIVersion()).toBe(true);
});

it("reads the device's choice only when new values have come, not at every request", async () => {
  setUp("pre", "V1");
  await RemoteConfig.updateValues();
  const read = jest.spyOn(EnvText, "loadFromStorage");
  activateRemoteConfig.mockResolvedValue(false);
  await RemoteConfig.updateValues();
  expect(read).not.toHaveBeenCalled();
});

it("activates nothing when both attempts to fetch fail, and lets the app start anyway", async () => {
  fetchRemoteConfig.mockRejectedValue(new Error("offline"));
  await expect(RemoteConfig.updateValues()).rejects.toThrow("offline");
  expect(fetchRemoteConfig.mock.calls).toEqual([[300], []]);
  await RemoteConfig.configure();
  expect(activateRemoteConfig).not.toHaveBeenCalled();

  fetchRemoteConfig.mockRejectedValueOnce(new Error("offline")).mockResolvedValueOnce(undefined);
  await RemoteConfig.configure();
  expect(activateRemoteConfig).toHaveBeenCalledTimes(1);
});

it("waits longer for a slow service while the last known values keep the app closed", async () => {
  setUp("test", "");
  jest.useFakeTimers();
  fetchRemoteConfig.mockImplementation(() => new Promise((done) => setTimeout(done, 6000)));
  getRemoteBoolean.mockImplementation((key) => key === "maintenance");
  const ended = RemoteConfig.updateValues();
  await jest.advanceTimersByTimeAsync(5000);
  expect(activateRemoteConfig).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  await ended;
  expect(activateRemoteConfig).toHaveBeenCalled();
  jest.useRealTimers();
});

it("forgets all records when the member service's generation changes", async () => {
  setUp("test", "V1");
  await copilot.saveIntoStorage({ nextGiftVoucher: true });
  expect(await RemoteConfig.isTheFirstUseOfNewApi()).toBe(false);
  expect(await copilot.loadFromStorage()).toMatchObject({ nextGiftVoucher: true });

  setUp("test", "");
  hasRemoteValues.mockReturnValue(false);
  expect(await RemoteConfig.isTheFirstUseOfNewApi()).toBe(false);
  expect(await copilot.loadFromStorage()).toMatchObject({ nextGiftVoucher: true });

  setUp("test", "V2");
  hasRemoteValues.mockReturnValue(true);
  expect(await RemoteConfig.isTheFirstUseOfNewApi()).toBe(true);
  expect(await copilot.loadFromStorage()).toMatchObject({ nextGiftVoucher: false });
  expect(await LastApiVersion.loadFromStorage()).toEqual({ version: "V2" });
  expect(await RemoteConfig.isTheFirstUseOfNewApi()).toBe(false);
});

it.each([
  ["2027-02-28T23:30:00Z", 3, false],
  ["2027-03-01T00:30:00Z", 3, true],
  ["2027-03-03T23:30:00Z", 3, true],
  ["2027-03-04T00:00:00Z", 3, false],
  ["2027-03-01T00:30:00Z", 0, false],
])("blocks the next voucher at %s for %i days: %s", (now, days, isBlocked) => {
  jest.useFakeTimers({ now: new Date(now) });
  getRemoteNumber.mockReturnValue(days);
  expect(RemoteConfig.isNextVoucherDaysBlocked()).toBe(isBlocked);
  jest.useRealTimers();
});
