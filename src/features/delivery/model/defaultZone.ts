/** Stands for no delivery zone. */
export const DEFAULT_ZONE = "0";
