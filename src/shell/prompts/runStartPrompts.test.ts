import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { LoginUtilsV1 } from "#/features/account/services/LoginUtilsV1";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";
import { useDevBackend } from "../../../dev-backend/testing/useDevBackend";
import { PASSWORD } from "../../../dev-backend/world/members";
import { runStartPrompts } from "./runStartPrompts";

jest.mock("#/platform/rootCheck", () => ({ isDeviceRooted: async () => false }));

describe("the prompts after the start", () => {
  const backend = useDevBackend();

  it("still open a tapped notification while the panel hangs", async () => {
    await RemoteConfig.updateValues();
    await LoginUtilsV1.loginUser(backend.world.members[0].document, PASSWORD);
    backend.failNext("POST /api/customers/list_notifications", { delayMs: 60_000 });
    const launch = jest.spyOn(NotificationsUtils, "launchPendingNotifications").mockReturnValue(true);
    jest.useFakeTimers();
    runStartPrompts().catch(() => {});
    await jest.advanceTimersByTimeAsync(6000);
    jest.useRealTimers();
    expect(launch).toHaveBeenCalled();
  });
});
