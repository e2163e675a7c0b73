import { fillText } from "#/i18n/fillText";
import { TextsCa } from "#/i18n/TextsCa";
import { type TextKey, TextsEs, type TextTable } from "#/i18n/TextsEs";
import { useAppLanguage } from "./useAppLanguage";

const translatorFor =
  (texts: Partial<TextTable>) =>
  (key: TextKey, ...args: (string | number)[]): string => {
    const text = texts[key] ?? key;
    return args.length ? fillText(text, args) : text;
  };

const translators = { es: translatorFor(TextsEs), ca: translatorFor(TextsCa) };

/** Looks texts up like `TR`, but follows the language of the member's state. */
export const useTranslator = () => translators[useAppLanguage()];

export const useTranslation = (key: TextKey, ...args: (string | number)[]) => useTranslator()(key, ...args);
