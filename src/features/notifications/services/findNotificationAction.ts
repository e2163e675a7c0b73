import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { goToStoreShowcaseScreen } from "#/features/home/services/goToStoreShowcaseScreen";
import type { NotificationEntity } from "../model/NotificationEntity";
import { findCatalogueAction } from "./openCatalogueElement";

/** What accepting an entry of the notification centre does; nothing when it leads nowhere. */
export function findNotificationAction(
  { type, element_id: element, read }: NotificationEntity,
  close: () => void,
): (() => unknown) | undefined {
  switch (type) {
    case "check-history":
    case "voucher": {
      // Who has just heard of a new voucher may like to rate the app.
      const params = read ? undefined : { openAppRating: type === "voucher" };
      return () => navigate(EScreenConstants.MIS_CHEQUES_SCREEN, params);
    }
    case "coupons":
    case "offer-all":
      return () =>
        navigate(EScreenConstants.MY_OFFERS_TAB_STACK, { screen: EScreenConstants.MIS_CUPONES_AHORRO_SCREEN });
    case "favourite":
      return () => navigate(EScreenConstants.MY_OFFERS_TAB_STACK, { screen: EScreenConstants.MIS_FAVORITOS_SCREEN });
    case "turn":
      return () => navigate(EScreenConstants.TURN_REQUEST_SCREEN);
    case "ticket":
    case "txt":
      return close;
    case "tol":
      return goToStoreShowcaseScreen;
  }
  return findCatalogueAction(type, element, { category: { isQuiet: true }, group: { isPushed: true } });
}
