import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { isUserLogged } from "#/core/state/isUserLogged";
import { USER_NOT_LOGGED } from "#/features/account/services/restoreLogin";
import { loadFonts } from "#/ui/theme/fonts";
import { initializeApp } from "./initializeApp";
import { findScreenAfterStart } from "./navigateToHomeSequence";

/** How long the system's launch screen may cover the app. */
export const LAUNCH_SCREEN_MS = 250;

function attempt() {
  // Logging out cuts the record down, and a code for the second factor goes out with what it held before.
  const login = OriginalStorageModel.UserLogin.loadFromStorage().catch(() => undefined);
  const fonts = within(SIDE_SERVICE_MS, loadFonts()).catch(() => {});
  // Whatever follows has texts, also after a failure.
  return { login, end: initializeApp().finally(() => fonts) };
}

let running: ReturnType<typeof attempt> | undefined;

/** One attempt to bring the app into a usable state; the splash goes on with the one that began before it was drawn. */
export function attemptStart() {
  const begun = running ?? attempt();
  running = undefined;
  return begun;
}

/**
 * Begins the start and tells what to draw first. Most visitors are ready before the launch screen goes, and get the home
 * at once: to draw the splash and replace it would take longer than all else. A member's start may lead to the login.
 */
export async function findFirstScreen() {
  running = attempt();
  const { login, end } = running;
  const isVisitorReady = end.then(
    () => false,
    (failure) => failure === USER_NOT_LOGGED,
  );
  if (isUserLogged(await login) || !(await within(LAUNCH_SCREEN_MS, isVisitorReady))) {
    return EScreenConstants.OBSPLASH_SCREEN;
  }
  running = undefined;
  return findScreenAfterStart();
}
