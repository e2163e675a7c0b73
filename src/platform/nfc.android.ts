import NfcManager from "react-native-nfc-manager";

/** Rejects on a device without NFC. */
export const startNfc = (): Promise<void> => NfcManager.start();

/** Whether NFC is switched on. */
export const isNfcOn = (): Promise<boolean> => NfcManager.isEnabled();

export const openNfcSettings = async (): Promise<void> => {
  await NfcManager.goToNfcSetting();
};
