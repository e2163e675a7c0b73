import type { TextKey } from "./TextsEs";

/** The key of every text, by its own name: `I18nConstants.TR_ACEPTAR` is "TR_ACEPTAR". No table of them is built. */
export const I18nConstants = new Proxy({} as { readonly [Key in TextKey]: Key }, { get: (_, key) => key });
