import { useAppSelector } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";

/** The member's number, or that it is still on its way. */
export const useUserCodigoSocio = () =>
  useAppSelector((state) => state.UserReducer.userData?.codigoSocio || TR(I18nConstants.TR_EN_PROCESO));
