import { fillText } from "#/i18n/fillText";
import { applyLanguage, getLocale } from "#/i18n/locale";
import type { TextKey } from "#/i18n/TextsEs";
import { textsOf } from "#/i18n/textsOf";

export type { AppLanguage } from "#/i18n/locale";
export { spoken } from "#/i18n/spokenTexts";

/** Sets the language of the texts below, and of dates. */
export const readIn = applyLanguage;

/** The text that the app shows for a key. */
export const TR = (key: TextKey, ...values: (string | number)[]) => fillText(textsOf(getLocale())[key] ?? "", values);
