import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { OBScreenTrackingUtil } from "#/features/notifications/services/OBScreenTrackingUtil";
import type { UserEntity } from "../model/UserEntity";

const { PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR, PANEL_RUVIZI_LOGIN_SECURITY_CHECK_OTHER_ERROR } = EServiceErrorCodes;

/** Registers the device and its member with the notification panel. The panel may have blocked either of them. */
export async function registerDevice(member: UserEntity | undefined) {
  try {
    await OBScreenTrackingUtil.getInstance().makeLogin(member);
  } catch (failure) {
    const isBlocked = failure === PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR;
    throw isBlocked ? failure : PANEL_RUVIZI_LOGIN_SECURITY_CHECK_OTHER_ERROR;
  }
}

/** For a login that is open already. Only a block ends it. */
export const registerKnownDevice = (member: UserEntity | undefined) =>
  registerDevice(member).catch((failure) => {
    if (failure === PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR) throw failure;
  });
