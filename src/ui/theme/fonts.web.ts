import { AppFonts } from "./AppFonts";

/** The phones' families in the web's own format and with western Europe's letters alone: an eighth of the bytes. */
const FILES = {
  [AppFonts.Nunito_Extra_Bold]: "nunito-sans-800",
  [AppFonts.Nunito_Bold]: "nunito-sans-700",
  [AppFonts.Nunito_Regular]: "nunito-sans-400",
  [AppFonts.Nunito_Light]: "nunito-sans-300",
};

function load(family: string, file: string) {
  const face = new FontFace(family, `url(/fonts/${file}.woff2)`);
  // Added before it has loaded: a file that comes late is still used.
  document.fonts.add(face);
  return face.load();
}

/** Makes the families of `AppFonts` known to the page. Texts wait for it. */
export async function loadFonts() {
  await Promise.all(Object.entries(FILES).map(([family, file]) => load(family, file)));
  // Serves the error view alone, so nothing waits for it.
  load(AppFonts.Helvetica_Regular, "arimo-400").catch(() => {});
}
