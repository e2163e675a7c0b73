import { Platform } from "react-native";
import NfcManager from "react-native-nfc-manager";

/** Rejects on a device without NFC; the app uses it on Android only. */
export const startNfc = async (): Promise<void> => {
  if (Platform.OS !== "android") throw new Error("NFC is used on Android only");
  await NfcManager.start();
};

/** Whether NFC is switched on. */
export const isNfcOn = (): Promise<boolean> => NfcManager.isEnabled();

export const openNfcSettings = async (): Promise<void> => {
  await NfcManager.goToNfcSetting();
};
