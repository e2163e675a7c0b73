import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

/** Says why a new member cannot change anything yet. */
export const showSignUpInProcess = () =>
  DialogUtils.showDialog(TR(I18nConstants.TR_TU_SOLICITUD_DE_ALTA_SE_ESTA_TRAMITANDO));
