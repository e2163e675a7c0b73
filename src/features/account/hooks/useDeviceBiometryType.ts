import { useAppSelector } from "#/core/state/AppStore";

/** The kind of the device's sensor; empty without one. */
export const useDeviceBiometryType = () => useAppSelector((state) => state.MasterDataReducer.deviceBiometryType);
