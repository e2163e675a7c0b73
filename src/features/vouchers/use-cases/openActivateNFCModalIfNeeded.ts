import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { NFCStatus } from "#/core/state/MasterDataReducer";

/** Invites a member whose phone has NFC to switch it on, once. */
export async function openActivateNFCModalIfNeeded(): Promise<void> {
  const { supportsNFC, nfcStatus, settingsNfcEnabledHasBeenShown } = AppStore.getState().MasterDataReducer;
  if (!isUserLogged() || !supportsNFC || nfcStatus !== NFCStatus.OFF || settingsNfcEnabledHasBeenShown) return;
  await new Promise<void>((onClose) => navigate(EModalConstants.ACTIVATE_NFCMODAL, { firstTime: true, onClose }));
}
