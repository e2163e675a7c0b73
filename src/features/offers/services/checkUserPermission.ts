import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { heldMember } from "#/core/state/heldMember";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

/** Says that the member's own settings prevent a personal offer, and leads to them. */
export function showSegmentationDialog() {
  DialogUtils.showDialog(TR(I18nConstants.TR_ACTUALMENTE_NO_PUEDES_SELECCIONAR_TU_PROPIA_OFERTA_PORQUE), () =>
    navigate(EScreenConstants.SETTINGS_SCREEN),
  );
}

/**
 * Whether the member may choose favourites. The whole family unit has to agree to the analysis of what they buy; a
 * dialog says who has not.
 */
export function checkUserPermission(userData: UserEntity | undefined = heldMember(), showDialogs = true): boolean {
  if (!userData) return false;
  const { isInfoSegmentationRestrained, segmentacionUf } = userData.configuracion;
  if (isInfoSegmentationRestrained) {
    if (showDialogs) showSegmentationDialog();
    return false;
  }
  if (!segmentacionUf?.infoSegmentacionUf) return true;
  const names = segmentacionUf.arrCodNombre?.flatMap(({ nombre }) => nombre || []) ?? [];
  if (!names.length) return true;
  if (showDialogs) {
    DialogUtils.showDialog(
      names.length === 1
        ? TR(I18nConstants.TR_ACTUALMENTE_NO_PUEDES_SELECCIONAR_TU_PROPIA_OFERTA_PORQUE_X_SINGULAR, names[0], names[0])
        : TR(I18nConstants.TR_ACTUALMENTE_NO_PUEDES_SELECCIONAR_TU_PROPIA_OFERTA_PORQUE_X, names.join(", ")),
    );
  }
  return false;
}
