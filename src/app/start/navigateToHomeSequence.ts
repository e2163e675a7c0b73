import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigateReplace } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";

let wasPermissionScreenOpened = false;

const wasWalkthroughShown = () =>
  OriginalStorageModel.NewsShowed.loadFromStorage().then(
    ({ V10DialogShowed }) => V10DialogShowed === true,
    () => true,
  );

/**
 * Puts what follows the start in the place of the screen in front: the walkthrough once a device, the question for the
 * notification permission until it was asked, and then the home tabs.
 */
export async function navigateToHomeSequence(): Promise<void> {
  if (!(await wasWalkthroughShown())) {
    OriginalStorageModel.NewsShowed.saveIntoStorage({ V10DialogShowed: true, nextGiftVoucherShowedFix: true }).catch(
      () => {},
    );
    navigateReplace(EScreenConstants.NEW_VERSION_VIEWER_SCREEN);
  } else if (
    wasPermissionScreenOpened ||
    (await NotificationsUtils.isPermissionsRequestedBefore().catch(() => false))
  ) {
    navigateReplace(EScreenConstants.HOME_TAB_STACK);
  } else {
    wasPermissionScreenOpened = true;
    navigateReplace(EScreenConstants.REQUEST_NOTIFICATION_PERMISSION_SCREEN);
  }
}
