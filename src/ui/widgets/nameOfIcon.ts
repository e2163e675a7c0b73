import type { ImageSourcePropType } from "react-native";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";

const names = new Map<ImageSourcePropType, () => string>([
  [AppImages.IC_ARROW_TO_LEFT, () => spoken("BACK")],
  [AppImages.IC_MORE_DOTS, () => spoken("MORE_OPTIONS")],
  [AppImages.IC_CLOSE, () => TR("TR_CERRAR")],
  [AppImages.IC_PLUS, () => TR("TR_ANYADIR")],
  [AppImages.IC_SEARCH, () => TR("TR_BUSCAR")],
  [AppImages.IC_SHARE, () => TR("TR_COMPARTIR")],
  [AppImages.IC_EDIT, () => TR("TR_EDITAR")],
  [AppImages.IC_TRASH, () => TR("TR_ELIMINAR")],
  [AppImages.IC_NOTIFICATIONS, () => TR("TR_NOTIFICACIONES")],
  [AppImages.IC_TOOLBAR_SHOPPING_CARD, () => TR("TR_CARRITO")],
]);

/** What a screen reader says for a button that shows only this picture. Rarer pictures are named by their screen. */
export const nameOfIcon = (icon: ImageSourcePropType) => names.get(icon)?.();
