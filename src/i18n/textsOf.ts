import type { AppLanguage } from "./locale";
import { TextsCa } from "./TextsCa";
import { TextsEs, type TextTable } from "./TextsEs";

/** The app's own texts in a language. A table is made when the first text of it is needed. */
export const textsOf = (language: AppLanguage): TextTable => (language === "ca" ? TextsCa : TextsEs);
