import { AppFonts } from "./AppFonts";

/** The file behind each family. Single files, as the packages' own indexes pull in every weight. */
export const fontFiles: Record<string, number> = {
  [AppFonts.Nunito_Extra_Bold]: require("@expo-google-fonts/nunito-sans/800ExtraBold/NunitoSans_800ExtraBold.ttf"),
  [AppFonts.Nunito_Bold]: require("@expo-google-fonts/nunito-sans/700Bold/NunitoSans_700Bold.ttf"),
  [AppFonts.Nunito_Regular]: require("@expo-google-fonts/nunito-sans/400Regular/NunitoSans_400Regular.ttf"),
  [AppFonts.Nunito_Light]: require("@expo-google-fonts/nunito-sans/300Light/NunitoSans_300Light.ttf"),
};

/** Serves the error view alone, so nothing waits for it. */
export const errorViewFontFiles: Record<string, number> = {
  [AppFonts.Helvetica_Regular]: require("@expo-google-fonts/arimo/400Regular/Arimo_400Regular.ttf"),
};
