import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { useAppSelector } from "#/core/state/AppStore";
import { whileLoading } from "#/core/state/whileLoading";
import { openAddress } from "#/platform/links";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import type { NotificationEntity } from "../../model/NotificationEntity";
import { NotificationsService } from "../../services/NotificationsService";

export function useNotificationsScreenController(navigation: RouteHandle) {
  const notifications = useAppSelector(({ NotificationsReducer }) => NotificationsReducer.notifications);
  const { isLoading, isRefreshing, failure, reload } = useLoad(
    NotificationsService.updateNotifications,
    "",
    DialogUtils.showGeneralConnectionErrorModal,
  );

  async function press(notification: NotificationEntity) {
    const { id, crm_id, read, url } = notification;
    if (!read) NotificationsService.setNotificationAsRead(id, crm_id).catch(() => {});
    if (url) {
      await openAddress(url).catch(() => {});
      navigation.goBack();
    } else {
      navigate(EModalConstants.NOTIFICATION_DETAIL_MODAL, { notification });
    }
  }

  return {
    notifications,
    /** Nothing is known yet. */
    isLoading: isLoading && notifications.length === 0,
    isRefreshing,
    hasFailed: failure !== undefined,
    refresh: reload,
    press,
    remove: ({ id }: NotificationEntity) => void NotificationsService.removeNotification(id).catch(() => {}),
    hasUnread: notifications.some(({ read }) => !read),
    markAllAsRead: () =>
      whileLoading(() =>
        NotificationsService.setAllNotificationsAsRead().catch(DialogUtils.showGeneralConnectionErrorModal),
      ),
    removeAll: () =>
      whileLoading(() =>
        NotificationsService.removeAllNotifications().catch(DialogUtils.showGeneralConnectionErrorModal),
      ),
  };
}
