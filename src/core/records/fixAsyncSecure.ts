import * as plainStore from "#/platform/plainStore";
import * as secureStore from "#/platform/secureStore";
import { KeychainOptions } from "./KeychainOptions";
import { PlainItems } from "./PlainItems";

/** Moves into the secure store what earlier versions of the app left in the plain one. Tells whether there was any. */
export async function fixAsyncSecure() {
  const keys = (await plainStore.getAllKeys()).filter((key) => !Object.values(PlainItems).includes(key));
  for (const key of keys) {
    const text = await plainStore.getItem(key);
    if (text !== null) await secureStore.setItem(key, text, KeychainOptions);
    await plainStore.removeItem(key);
  }
  return keys.length > 0;
}
