import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { isCodeNeeded } from "#/core/model/isCodeNeeded";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate, resetToLogin } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import type { UserLogin } from "../model/UserLogin";
import { logOutUser } from "./logOutUser";

/**
 * Leads to the login screen when a service refuses the device, or wants a code, of the member who was brought back by
 * `login`. Tells whether it was such a failure.
 */
export async function followRefusal(failure: unknown, login: UserLogin = {}): Promise<boolean> {
  const isDeviceBlocked = failure === EServiceErrorCodes.PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR;
  if (!isDeviceBlocked && !isCodeNeeded(failure)) return false;
  AnalyticsEvents.LOGIN.LOGOUT_AUTO.eventTrack();
  await logOutUser(true).catch(() => {});
  resetToLogin();
  if (isDeviceBlocked) {
    DialogUtils.showErrorDialog(TR(I18nConstants.TR_ERROR_USUARIO_SOSPECHOSO_BLOQUEADO), undefined, true);
  } else if (login.password) {
    const { login: userIdentification = "", password: pass } = login;
    navigate(EModalConstants.DOBLE_FACTOR_MODAL, { userIdentification, pass, emailTo: failure.emailTo ?? "" });
  }
  return true;
}
