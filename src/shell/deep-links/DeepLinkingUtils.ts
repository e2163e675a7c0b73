import { EModalConstants } from "#/core/navigation/EModalConstants";
import { emit } from "#/core/navigation/eventBus";
import { navigate } from "#/core/navigation/navigationRef";
import { isUserLogged } from "#/core/state/isUserLogged";
import { getLaunchLink, onLink } from "#/platform/links";

const LINK_PAUSE_MS = 1000;
let lastLink = Number.NEGATIVE_INFINITY;

let removeListener = () => {};

/** Hands a two-factor code to the login that waits for it. */
function deepLinkingAuth(link: string) {
  const fields = link.slice(link.indexOf("?") + 1).split("&");
  const { user, code } = Object.fromEntries(fields.map((field) => field.split("=")));
  if (user && code) emit("authCode", { user, code });
}

/** The code that opens the screens is loaded with the first link only, as most starts come without one. */
async function openLink(link: string, retry: () => void) {
  const { openMemberLink } = require("./openMemberLink") as typeof import("./openMemberLink");
  await openMemberLink(link, retry);
}

const deepLinkingUtils = {
  /** Follows the link that started the app, if one did, and every link that comes from now on. */
  activateDeepLinking() {
    getLaunchLink()
      .then((url) => url && deepLinkingUtils.processDeepLinking({ url }))
      .catch(() => {});
    removeListener = onLink(deepLinkingUtils.processDeepLinking);
  },

  disableDeepLinking: () => removeListener(),

  /** Of a burst of links only the first counts: the next one needs a pause since the last. */
  processDeepLinking({ url }: { url: string }) {
    const now = performance.now();
    const isBurst = now - lastLink < LINK_PAUSE_MS;
    lastLink = now;
    if (isBurst) return;
    if (url.toLowerCase().startsWith("devivoz://authdevice")) deepLinkingAuth(url);
    else if (!isUserLogged()) navigate(EModalConstants.REGISTRATION_REQUIRED_MODAL);
    else openLink(url, () => deepLinkingUtils.processDeepLinking({ url })).catch(() => {});
  },
};

/**
 * Opens the screens that links from outside the app lead to. The system starts the app with a link, or tells it to the
 * running app. If that restarts right then, as it does after a day, the link counts as the one that started it.
 */
export const DeepLinkingUtils = { getInstance: () => deepLinkingUtils };
