/** A browser's language says little about its user: the app keeps its own. */
export const getDeviceLocale = (): string => "";
