import { useAppSelector } from "#/core/state/AppStore";
import { useUserData } from "#/core/state/heldMember";
import { CommonUtils } from "#/ui/format/CommonUtils";

/** The member's first name, as people write it; the chain keeps many in capitals. */
export const useUserName = () => CommonUtils.capitalizeFirstLetter(useUserData()?.datosPersonales?.nombre);

export const useHasNewNotifications = () => useAppSelector((state) => state.NotificationsReducer.hasNewNotifications);
