import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { useDevBackend } from "../../../dev-backend/testing/useDevBackend";
import { MaintenanceService } from "./MaintenanceService";

let mockComeToFront: (state: string) => Promise<void>;
const mockRestart = jest.fn();
jest.mock("#/platform/device", () => ({ getUniqueId: async () => "this-device", platformWord: () => "android" }));
jest.mock("#/platform/appControl", () => ({ restartApp: () => mockRestart() }));
jest.mock("#/platform/appState", () => ({
  onAppStateChange: (listener: typeof mockComeToFront) => {
    mockComeToFront = listener;
    return () => {};
  },
}));

describe("maintenance", () => {
  const backend = useDevBackend();
  const service = MaintenanceService.getInstance();
  const configure = async (values: Parameters<typeof backend.setRemoteConfig>[0]) => {
    backend.setRemoteConfig(values);
    await RemoteConfig.updateValues(0);
  };

  it.each([
    [true, "", true],
    [true, "another,this-device", false],
    [true, "another, this-device", true],
    [false, "", false],
  ])("set to %s with the exempt devices '%s' closes the app: %s", async (maintenance, whitelist, isClosed) => {
    await configure({ maintenance, maintenance_whitelist: whitelist });
    expect(await service.updateMaintenanceData()).toBe(isClosed);
    expect(AppStore.getState().GeneralReducer.maintenanceData.maintenance).toBe(isClosed);
  });

  it("leaves the state untouched when nothing has changed", async () => {
    await configure({ maintenance: false });
    await service.updateMaintenanceData();
    const listener = jest.fn();
    const stop = AppStore.subscribe(listener);
    await service.utilityForRequest(Promise.resolve());
    stop();
    expect(listener).not.toHaveBeenCalled();
  });

  it("holds back the outcome of a request while the app is closed", async () => {
    const request = Promise.resolve("answer");
    const soon = new Promise((done) => setTimeout(done, 20, "nothing"));
    await configure({ maintenance: false });
    expect(await service.utilityForRequest(request)).toBe("answer");
    await configure({ maintenance: true });
    expect(await Promise.race([service.utilityForRequest(request), soon])).toBe("nothing");
  });

  it("restarts the app that comes to the front after it has ended", async () => {
    service.setStateListener();
    await configure({ maintenance: true });
    await mockComeToFront("active");
    expect(mockRestart).not.toHaveBeenCalled();
    await configure({ maintenance: false });
    await mockComeToFront("background");
    expect(mockRestart).not.toHaveBeenCalled();
    await mockComeToFront("active");
    expect(mockRestart).toHaveBeenCalledTimes(1);
  });
});
