import { useEffect, useEffectEvent } from "react";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";
import { checkNotificationPermission } from "#/platform/notificationPermission";

async function request(body: string) {
  const { lastMonthNotificationModalHasBeenShown = 0 } = await OriginalStorageModel.Settings.loadFromStorage();
  if (lastMonthNotificationModalHasBeenShown === new Date().getMonth()) return;
  // Notifications cannot arrive here, for example in a browser.
  if ((await checkNotificationPermission()) === "unavailable") return;
  const { notificationsEnabled } = await NotificationsUtils.getSubscriptionStatus();
  if (!notificationsEnabled) navigate(EModalConstants.NOTIFICATIONS_REQUEST_DECISION_MODAL, { body });
}

/** Offers to turn notifications on when a screen is first shown: once a month, whichever screen it is. */
export function useNotificationsRequest(body: string, isShown = true) {
  const ask = useEffectEvent(() => request(body).catch(() => {}));
  useEffect(() => {
    if (isShown) ask();
  }, [isShown]);
}
