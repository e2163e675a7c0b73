import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { USER_NOT_LOGGED } from "#/features/account/services/restoreLogin";
import { fetchLogo, LAUNCH_SCREEN_MS } from "#/platform/launchScreen";
import { AppImages } from "#/ui/theme/AppImages";
import { loadFonts } from "#/ui/theme/fonts";
import { initializeApp } from "./initializeApp";
import { findScreenAfterStart } from "./navigateToHomeSequence";

function attempt() {
  const fonts = within(SIDE_SERVICE_MS, loadFonts()).catch(() => {});
  // Waits for the fonts even after a failure, as whatever is shown next has texts.
  return initializeApp().finally(() => fonts);
}

let running: ReturnType<typeof attempt> | undefined;

/** One attempt to bring the app into a usable state; the splash goes on with the one that began before it was drawn. */
export function attemptStart() {
  const begun = running ?? attempt();
  running = undefined;
  return begun;
}

/**
 * Begins the start and tells which screen to draw first. Most starts are done before the launch screen goes, and draw
 * the home at once: drawing the splash first would take longer than all the rest.
 */
export async function findFirstScreen() {
  running = attempt();
  const isReady = running.then(
    () => true,
    (failure) => failure === USER_NOT_LOGGED,
  );
  if (!(await within(LAUNCH_SCREEN_MS, isReady))) {
    await within(SIDE_SERVICE_MS, fetchLogo(AppImages.IC_RUVIZI_LOGO_SPLASH));
    return EScreenConstants.OBSPLASH_SCREEN;
  }
  running = undefined;
  return findScreenAfterStart();
}
