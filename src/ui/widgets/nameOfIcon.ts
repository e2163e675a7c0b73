import type { ImageSourcePropType } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";

const names = new Map<ImageSourcePropType, () => string>([
  [AppImages.IC_ARROW_TO_LEFT, () => spoken("BACK")],
  [AppImages.IC_NEW_ARROW_TO_LEFT_BLACK, () => spoken("BACK")],
  [AppImages.IC_MORE_DOTS, () => spoken("MORE_OPTIONS")],
  [AppImages.IC_CLOSE, () => TR(I18nConstants.TR_CERRAR)],
  [AppImages.IC_PLUS, () => TR(I18nConstants.TR_ANYADIR)],
  [AppImages.IC_SEARCH, () => TR(I18nConstants.TR_BUSCAR)],
  [AppImages.IC_SHARE, () => TR(I18nConstants.TR_COMPARTIR)],
  [AppImages.IC_EDIT, () => TR(I18nConstants.TR_EDITAR)],
  [AppImages.IC_TRASH, () => TR(I18nConstants.TR_ELIMINAR)],
  [AppImages.IC_TRASH_LINE, () => TR(I18nConstants.TR_ELIMINAR)],
  [AppImages.IC_DELETE, () => TR(I18nConstants.TR_ELIMINAR)],
  [AppImages.IC_INFO_CIRCLE, () => TR(I18nConstants.TR_MAS_INFORMACION)],
  [AppImages.IC_NOTIFICATIONS, () => TR(I18nConstants.TR_NOTIFICACIONES)],
  [AppImages.IC_TOOLBAR_SHOPPING_CARD, () => TR(I18nConstants.TR_CARRITO)],
]);

/** What a screen reader says for a button that shows only this picture. Rarer pictures are named by their screen. */
export const nameOfIcon = (icon: ImageSourcePropType) => names.get(icon)?.();
