import { loadAsync } from "expo-font";
import { errorViewFontFiles, fontFiles } from "./fontFiles";

/** Makes the families of `AppFonts` known to the device. Texts wait for it. */
export async function loadFonts() {
  await loadAsync(fontFiles);
  loadAsync(errorViewFontFiles).catch(() => {});
}
