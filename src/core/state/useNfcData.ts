import { useAppSelector } from "./AppStore";

/** Whether the device has NFC, and whether it is on. */
export const useNfcData = () => ({
  supportsNFC: useAppSelector((state) => state.MasterDataReducer.supportsNFC),
  nfcStatus: useAppSelector((state) => state.MasterDataReducer.nfcStatus),
});
