import { isRootedExperimentalAsync } from "expo-device";

/** Whether the device's system was modified to lift its protections. */
export const isDeviceRooted = (): Promise<boolean> => isRootedExperimentalAsync().catch(() => false);
