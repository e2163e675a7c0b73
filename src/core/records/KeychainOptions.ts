/** Readable while the device is locked, and never moved to another device. */
export const KeychainOptions = { accessible: "AccessibleAlwaysThisDeviceOnly" } as const;
