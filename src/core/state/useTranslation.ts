import { fillText } from "#/i18n/fillText";
import type { TextKey } from "#/i18n/TextsEs";
import { textsOf } from "#/i18n/textsOf";
import { useAppLanguage } from "./useAppLanguage";

/** Looks texts up like `TR`, but follows the language of the member's state. */
export function useTranslator() {
  const language = useAppLanguage();
  return (key: TextKey, ...args: (string | number)[]): string => {
    const text = textsOf(language)[key] ?? key;
    return args.length ? fillText(text, args) : text;
  };
}

export const useTranslation = (key: TextKey, ...args: (string | number)[]) => useTranslator()(key, ...args);
