import { getLocales } from "expo-localization";

/** The device's first language in the form "es_ES". */
export const getDeviceLocale = (): string => getLocales()[0]?.languageTag.replaceAll("-", "_") ?? "";
