import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate, navigateReplace } from "#/core/navigation/navigationRef";
import { OrderTypeUtils } from "#/features/catalogue/services/OrderTypeUtils";
import { pushTags } from "#/features/notifications/services/pushTags";
import { asUserLoadMySelectedCheques } from "#/features/vouchers/use-cases/userCheques";
import { AvatarUtils } from "./AvatarUtils";

/** Restores what the member has chosen on this device before. */
export async function loadMemberChoices() {
  await Promise.all([
    AvatarUtils.getInstance().loadUserAvatar(),
    OrderTypeUtils.getInstance().loadUserOrderType(),
    asUserLoadMySelectedCheques().catch(() => {}),
  ]);
}

/** Leaves the login screen and opens the home tabs again, now for a member. */
export function enterAsMember() {
  pushTags.addUserTags();
  navigate(EScreenConstants.HOME_SCREEN);
  navigateReplace(EScreenConstants.HOME_TAB_STACK);
}
