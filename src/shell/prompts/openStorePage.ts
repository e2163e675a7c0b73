import { openAddress } from "#/platform/links";

/** Opens the app's page in the device's store, where one is known. */
export function openStorePage(address: string) {
  if (address) openAddress(address).catch(() => {});
}
