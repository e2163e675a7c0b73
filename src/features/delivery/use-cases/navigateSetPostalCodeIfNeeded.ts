import { delay } from "es-toolkit/promise/delay";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { isUserLoginInTol } from "#/core/state/heldMember";
import { canAddProductsIntoCard } from "#/features/cart/services/cartEdits";

const OPENING_DELAY_MS = 100;

/** Asks a member without an address once for a postal code, and waits until the question has gone. */
export async function navigateSetPostalCodeIfNeeded(): Promise<void> {
  const hasPostalCode = Boolean(AppStore.getState().UserReducer.currentUserPostalCode);
  if (hasPostalCode || canAddProductsIntoCard() || !isUserLoginInTol()) return;
  const { SelectedPostalCode } = OriginalStorageModel;
  const { firstTimeModal } = await SelectedPostalCode.loadFromStorage().catch(() => ({ firstTimeModal: false }));
  if (!firstTimeModal) return;
  await SelectedPostalCode.saveIntoStorage({ firstTimeModal: false }).catch(() => {});
  await delay(OPENING_DELAY_MS);
  await new Promise<void>((onClose) => navigate(EModalConstants.SET_POSTAL_CODE_MODAL, { onClose }));
}
