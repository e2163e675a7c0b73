import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { isCodeNeeded } from "#/core/model/isCodeNeeded";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate, resetToLogin, whenDrawn } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import type { UserLogin } from "../model/UserLogin";
import { logOutUser } from "./logOutUser";

/**
 * For a login that was restored before the services had answered. If one of them refuses the device, or asks for a
 * code, this leads to the login screen. Other failures change nothing.
 */
export async function followRefusal(failure: unknown, { login = "", password }: UserLogin) {
  const isDeviceBlocked = failure === EServiceErrorCodes.PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR;
  if (!isDeviceBlocked && !isCodeNeeded(failure)) return;
  AnalyticsEvents.LOGIN.LOGOUT_AUTO.eventTrack();
  await logOutUser(true).catch(() => {});
  whenDrawn(() => {
    resetToLogin();
    if (isDeviceBlocked) {
      DialogUtils.showErrorDialog(TR(I18nConstants.TR_ERROR_USUARIO_SOSPECHOSO_BLOQUEADO), undefined, true);
    } else if (password) {
      const emailTo = failure.emailTo ?? "";
      navigate(EModalConstants.DOBLE_FACTOR_MODAL, { userIdentification: login, pass: password, emailTo });
    }
  });
}
