import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { NotificationEntity } from "../model/NotificationEntity";
import { findNotificationTarget } from "./findNotificationTarget";

/** What accepting an entry of the notification centre does; nothing when it leads nowhere. */
export function findNotificationAction(
  { type, element_id: element, read }: NotificationEntity,
  close: () => void,
): (() => unknown) | undefined {
  switch (type) {
    case "check-history":
    case "voucher": {
      // A member who has just read of a new voucher is asked to rate the app.
      const params = read ? undefined : { openAppRating: type === "voucher" };
      return () => navigate(EScreenConstants.MIS_CHEQUES_SCREEN, params);
    }
    case "turn":
      return () => navigate(EScreenConstants.TURN_REQUEST_SCREEN);
    case "ticket":
    case "txt":
      return close;
  }
  return findNotificationTarget(type, element, { category: { isQuiet: true }, group: { isPushed: true } });
}
