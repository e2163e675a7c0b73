/** A text that a back end gives in Spanish and in Valencian. */
export type BilingualText = { es?: string; va?: string };

/** For a text that comes in one language alone. */
export const inBothLanguages = (text = "") => ({ es: text, va: text });
