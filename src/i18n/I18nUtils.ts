import { writeAppLocale } from "#/platform/nativeSettings";
import { fillText } from "./fillText";
import * as locale from "./locale";
import type { TextKey, TextTable } from "./TextsEs";
import { textsOf } from "./textsOf";

const laidOver: Record<locale.AppLanguage, Partial<TextTable>> = { es: {}, ca: {} };

const find = (language: locale.AppLanguage, key: TextKey) =>
  key in laidOver[language] ? laidOver[language][key] : textsOf(language)[key];

/** The app's language and its texts. */
const i18nUtils = {
  getLocale: locale.getLocale,
  getFullDeviceLocale: locale.getFullDeviceLocale,
  parseToValidLocale: locale.parseToValidLocale,
  isValenciano: locale.isValenciano,

  /** Starts in the device's language. The application state is told only by the first `setLocale`. */
  initialize() {
    locale.applyLanguage(locale.getFullDeviceLocale());
    i18nUtils.sendLocaleToIosNative(locale.getLocale());
  },

  setLocale(code: string | null | undefined) {
    locale.applyLanguage(locale.parseToValidLocale(code));
    locale.showLanguageToState();
    i18nUtils.sendLocaleToIosNative(locale.getLocale());
  },

  /** Stores the language for the native side, on Android as well. */
  sendLocaleToIosNative(appLocale: locale.AppLanguage) {
    writeAppLocale(appLocale);
  },

  tr(key: TextKey, args: readonly (string | number)[] = []): string {
    const text = find(locale.getLocale(), key) ?? find("es", key);
    return text?.includes("%s") ? fillText(text, args) : text || key;
  },

  /** Overrides texts of a language. */
  setTranslations(language: locale.AppLanguage, texts: Partial<TextTable>) {
    Object.assign(laidOver[language], texts);
  },
};

export const I18nUtils = { ...i18nUtils, getInstance: () => i18nUtils };
