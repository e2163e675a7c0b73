import { isValenciano } from "./locale";

/** Names of controls that show only a picture: screen readers say them, nobody reads them. */
const spokenTexts = {
  BACK: { es: "Volver", ca: "Torna" },
  MORE_OPTIONS: { es: "Más opciones", ca: "Més opcions" },
  ADD_TO_LIST: { es: "Añadir a la lista", ca: "Afig a la llista" },
  REMOVE_FROM_LIST: { es: "Quitar de la lista", ca: "Lleva de la llista" },
  CLEAR_TEXT: { es: "Borrar el texto", ca: "Esborra el text" },
  DETAILS: { es: "Detalles", ca: "Detalls" },
  MORE_OF_IT: { es: "Más cantidad", ca: "Més quantitat" },
  LESS_OF_IT: { es: "Menos cantidad", ca: "Menys quantitat" },
  FILTER: { es: "Filtrar y ordenar", ca: "Filtra i ordena" },
  SPEAK: { es: "Buscar por voz", ca: "Busca per veu" },
  SCAN_CODE: { es: "Escanear un código", ca: "Escaneja un codi" },
  SAVE_COUPON: { es: "Guardar el cupón para la tienda", ca: "Guarda el cupó per a la botiga" },
  FORGET_COUPON: { es: "Quitar el cupón guardado", ca: "Lleva el cupó guardat" },
  CHOOSE_FAVOURITE: { es: "Elegir como favorito", ca: "Tria com a preferit" },
  DROP_FAVOURITE: { es: "Quitar de los favoritos", ca: "Lleva dels preferits" },
  PREPARATION_NOTE: { es: "Nota de preparación", ca: "Nota de preparació" },
  MY_POSITION: { es: "Mi posición", ca: "La meua posició" },
  DIRECTIONS: { es: "Cómo llegar", ca: "Com arribar" },
  NEW_NOTIFICATIONS: { es: "Notificaciones, hay nuevas", ca: "Notificacions, n'hi ha de noves" },
  STORE_PANEL: { es: "Más de la tienda", ca: "Més de la botiga" },
};

export type SpokenText = keyof typeof spokenTexts;

export const spoken = (name: SpokenText) => spokenTexts[name][isValenciano() ? "ca" : "es"];
