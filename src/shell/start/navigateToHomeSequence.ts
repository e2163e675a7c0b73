import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { isInMainStack, navigateReplace, whenDrawn } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";

let wasPermissionScreenOpened = false;

const wasWalkthroughShown = () =>
  OriginalStorageModel.NewsShowed.loadFromStorage()
    .then(({ V10DialogShowed }) => V10DialogShowed === true)
    .catch(() => true);

/**
 * What follows the start: the walkthrough once a device, the question for the notification permission until it was
 * asked, and then the home tabs.
 */
export async function findScreenAfterStart() {
  if (!(await wasWalkthroughShown())) {
    OriginalStorageModel.NewsShowed.saveIntoStorage({ V10DialogShowed: true, nextGiftVoucherShowedFix: true }).catch(
      () => {},
    );
    return EScreenConstants.NEW_VERSION_VIEWER_SCREEN;
  }
  if (wasPermissionScreenOpened || (await NotificationsUtils.isPermissionsRequestedBefore().catch(() => false))) {
    return EScreenConstants.HOME_TAB_STACK;
  }
  wasPermissionScreenOpened = true;
  return EScreenConstants.REQUEST_NOTIFICATION_PERMISSION_SCREEN;
}

/** Puts what follows the start in the place of the screen in front, unless a refused login has led past it. */
export async function navigateToHomeSequence(): Promise<void> {
  const next = await findScreenAfterStart();
  // The first screen can be tapped a moment before the navigation is ready.
  whenDrawn(() => {
    if (!isInMainStack(EScreenConstants.HOME_TAB_STACK)) navigateReplace(next);
  });
}
