import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { resetToLogin } from "#/core/navigation/navigationRef";
import { sessionPort } from "#/core/ports/sessionPort";
import { shellPort } from "#/core/ports/shellPort";
import { isUserLogged } from "#/core/state/isUserLogged";
import { oneAtATime } from "./oneAtATime";

/** Ends a login that the member service no longer takes, and tells the member. */
export const logoutUser = oneAtATime(async () => {
  if (!isUserLogged()) return;
  try {
    await sessionPort.logOutUser(true);
  } finally {
    AnalyticsEvents.LOGIN.LOGOUT_AUTO.eventTrack();
    resetToLogin();
    shellPort.showLogoutForTokenDialog();
  }
});

/** Ends the login of a member whom the online store keeps refusing. */
export const resetApp = oneAtATime(async () => {
  if (!isUserLogged()) return;
  AnalyticsEvents.LOGIN.LOGOUT_AUTO.eventTrack();
  await sessionPort.logOutUser(true);
  resetToLogin();
});
