import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { GeneralSliceActions } from "#/core/state/GeneralReducer";
import { restartApp } from "#/platform/appControl";
import { onAppStateChange } from "#/platform/appState";
import { getUniqueId } from "#/platform/device";

/** Decides whether the app is closed for this device. */
const maintenanceService = {
  /** Decides again, after fetching the remote configuration unless `refresh` is false. */
  async updateMaintenanceData(refresh = true) {
    if (refresh) await RemoteConfig.updateValues().catch(() => {});
    const { maintenance, maintenanceEs, maintenanceVa, maintenanceWhitelist } = RemoteConfig.getMaintenanceModeData();
    const exempt = maintenanceWhitelist.split(",").filter(Boolean);
    const list = {
      maintenance: maintenance && !exempt.includes(await getUniqueId()),
      maintenanceEs,
      maintenanceVa,
      maintenanceWhitelist: exempt,
    };
    // Most requests come through here. The state changes only when something else has been decided, or all screens
    // would redraw each time.
    const known = AppStore.getState().GeneralReducer.maintenanceData;
    if (JSON.stringify(list) !== JSON.stringify(known)) {
      AppStore.dispatch(GeneralSliceActions.updateMaintenanceMode({ list }));
    }
    return list.maintenance;
  },

  /** Passes on a request's outcome. In maintenance this promise never settles, but the request's handlers still run. */
  async utilityForRequest<Result>(request: Promise<Result>): Promise<Result> {
    const isClosed = await maintenanceService.updateMaintenanceData().catch(() => false);
    return isClosed ? new Promise<never>(() => {}) : request;
  },

  /** Restarts the app when it comes to the front and maintenance is over. */
  setStateListener() {
    return onAppStateChange(async (state) => {
      if (state !== "active") return;
      await RemoteConfig.updateValues().catch(() => {});
      if (!RemoteConfig.getMaintenanceModeData().maintenance) await restartApp();
    });
  },
};

export const MaintenanceService = { getInstance: () => maintenanceService };
