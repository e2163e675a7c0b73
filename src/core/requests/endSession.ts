import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate, resetToLogin, whenDrawn } from "#/core/navigation/navigationRef";
import { sessionPort } from "#/core/ports/sessionPort";
import { isUserLogged } from "#/core/state/isUserLogged";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { oneAtATime } from "./oneAtATime";

/** Tells the member that the login has ended; the dialog stays until it is answered. */
export function showLogoutForTokenDialog() {
  const text = TR(I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_RECUPERAR_TU_USUARIO);
  navigate(EModalConstants.TEXT_MODAL, { text, cancelable: false });
}

/** Ends a login that the member service no longer takes, and tells the member. */
export const logoutUser = oneAtATime(async () => {
  if (!isUserLogged()) return;
  try {
    await sessionPort.logOutUser(true);
  } finally {
    AnalyticsEvents.LOGIN.LOGOUT_AUTO.eventTrack();
    whenDrawn(() => {
      resetToLogin();
      showLogoutForTokenDialog();
    });
  }
});

/** Ends the login of a member whom the online store keeps refusing. */
export const resetApp = oneAtATime(async () => {
  if (!isUserLogged()) return;
  AnalyticsEvents.LOGIN.LOGOUT_AUTO.eventTrack();
  await sessionPort.logOutUser(true);
  whenDrawn(resetToLogin);
});
