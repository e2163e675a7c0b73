import { isValenciano } from "./locale";

/** Names of controls that show only a picture: screen readers say them, nobody reads them. */
const spokenTexts = {
  BACK: { es: "Volver", ca: "Torna" },
  MORE_OPTIONS: { es: "Más opciones", ca: "Més opcions" },
  DETAILS: { es: "Detalles", ca: "Detalls" },
};

export type SpokenText = keyof typeof spokenTexts;

export const spoken = (name: SpokenText) => spokenTexts[name][isValenciano() ? "ca" : "es"];
