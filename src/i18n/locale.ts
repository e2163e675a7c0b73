import { dayjs } from "#/core/model/dayjs";
import { getDeviceLocale } from "#/platform/deviceLocale";

/** Spanish or Valencian. */
export type AppLanguage = "es" | "ca";

let language: AppLanguage = "es";
let tellState: ((language: AppLanguage) => void) | undefined;
let isShown = false;

/** The language in force. */
export const getLocale = () => language;

export const isValenciano = () => language === "ca";

/** What the online store calls a language: the one in force, unless another is given. */
export const storeLanguage = (code = language) => (code === "ca" ? "vl" : "es");

export const parseToValidLocale = (code?: string | null): AppLanguage =>
  code === "ca" || code === "va" || code === "cat" ? "ca" : "es";

/** The device's language; the one in force where the device does not tell. */
export function getFullDeviceLocale() {
  const locale = getDeviceLocale();
  const code = locale.slice(0, Math.max(0, locale.indexOf("_")));
  return code ? parseToValidLocale(code) : language;
}

/** Texts and dates follow from here on. */
export function applyLanguage(next: AppLanguage) {
  language = next;
  dayjs.locale(next);
}

/**
 * Lets the application state follow the language, as nothing here can import the state. If a language was set before
 * this is called, the listener hears of it at once.
 */
export function connectLanguageToState(listener: (language: AppLanguage) => void) {
  tellState = listener;
  if (isShown) listener(language);
}

export function showLanguageToState() {
  isShown = true;
  tellState?.(language);
}
