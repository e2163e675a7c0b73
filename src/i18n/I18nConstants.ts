import { type TextKey, TextsEs } from "./TextsEs";

/** The key of every text, by its own name: `I18nConstants.TR_ACEPTAR` is "TR_ACEPTAR". */
export const I18nConstants = Object.fromEntries(Object.keys(TextsEs).map((key) => [key, key])) as {
  readonly [Key in TextKey]: Key;
};
