import type { Id } from "#/core/model/Id";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goToStoreShowcaseScreen } from "#/core/navigation/goToStoreShowcaseScreen";
import { navigate } from "#/core/navigation/navigationRef";
import { openCategory, openGroup, openProduct } from "#/features/catalogue/services/openCatalogue";

const { MY_OFFERS_TAB_STACK, MIS_CUPONES_AHORRO_SCREEN, MIS_FAVORITOS_SCREEN } = EScreenConstants;

type Ways = { category?: Parameters<typeof openCategory>[1]; group: Parameters<typeof openGroup>[1] };

/**
 * What opens the offers, the store or the element of its catalogue that a notification is about; nothing for other
 * notifications.
 */
export function findNotificationTarget(type: string | undefined, element: Id | null | undefined, ways: Ways) {
  switch (type) {
    case "coupons":
    case "offer-all":
      return () => navigate(MY_OFFERS_TAB_STACK, { screen: MIS_CUPONES_AHORRO_SCREEN });
    case "favourite":
      return () => navigate(MY_OFFERS_TAB_STACK, { screen: MIS_FAVORITOS_SCREEN });
    case "tol":
      return goToStoreShowcaseScreen;
  }
  if (element === undefined || element === null) return undefined;
  switch (type) {
    case "tolproduct":
      return () => openProduct(element);
    case "tolcategory":
      return () => openCategory(element, ways.category);
    case "tolgroup":
      return () => openGroup(element, ways.group);
  }
}
