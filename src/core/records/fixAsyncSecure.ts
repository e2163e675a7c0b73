import * as plainStore from "#/platform/plainStore";
import * as secureStore from "#/platform/secureStore";
import { KeychainOptions } from "./KeychainOptions";

/** The one item that belongs in the plain store. */
const NOTIFICATION_PERMISSION_ASKED = "areNotificationPermissionCalled";

/** Moves into the secure store what earlier versions of the app left in the plain one. */
export async function fixAsyncSecure() {
  for (const key of await plainStore.getAllKeys()) {
    if (key === NOTIFICATION_PERMISSION_ASKED) continue;
    const text = await plainStore.getItem(key);
    if (text !== null) await secureStore.setItem(key, text, KeychainOptions);
    await plainStore.removeItem(key);
  }
}
