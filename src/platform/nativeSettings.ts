import { requireOptionalNativeModule } from "expo";
import { Platform, Settings } from "react-native";

type SharedPreferences = { write: (file: string, key: string, value: string) => void };

const FILE = "RuviziSharedData";

/** Tells the native side of the app the language chosen in it. */
export const writeAppLocale = (locale: string) => {
  if (Platform.OS === "ios") Settings.set({ appLocale: locale });
  else requireOptionalNativeModule<SharedPreferences>("SharedPreferences")?.write(FILE, "appLocale", locale);
};
