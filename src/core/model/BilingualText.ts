/** A text that a back end gives in Spanish and in Valencian. */
export type BilingualText = { es?: string; va?: string };
