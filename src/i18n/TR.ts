import { I18nUtils } from "./I18nUtils";
import type { TextKey } from "./TextsEs";

/** The text of a key in the app's language, its "%s" filled with the values in order. */
export const TR = (key: TextKey, ...args: (string | number)[]) => I18nUtils.tr(key, args);
