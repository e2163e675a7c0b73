import { loadAsync } from "expo-font";
import { AppFonts } from "./AppFonts";

/** The file behind each family. Single files, as the packages' own indexes pull in every weight. */
const FILES = {
  [AppFonts.Nunito_Extra_Bold]: require("@expo-google-fonts/nunito-sans/800ExtraBold/NunitoSans_800ExtraBold.ttf"),
  [AppFonts.Nunito_Bold]: require("@expo-google-fonts/nunito-sans/700Bold/NunitoSans_700Bold.ttf"),
  [AppFonts.Nunito_Regular]: require("@expo-google-fonts/nunito-sans/400Regular/NunitoSans_400Regular.ttf"),
  [AppFonts.Nunito_Light]: require("@expo-google-fonts/nunito-sans/300Light/NunitoSans_300Light.ttf"),
};

/** Makes the families of `AppFonts` known to the device. Texts wait for it. */
export async function loadFonts() {
  await loadAsync(FILES);
  // Serves the error view alone, so nothing waits for it.
  loadAsync({
    [AppFonts.Helvetica_Regular]: require("@expo-google-fonts/arimo/400Regular/Arimo_400Regular.ttf"),
  }).catch(() => {});
}
