import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { restartApp } from "#/platform/appControl";
import { BuildConfig } from "#/platform/buildConfig";

const isForTests = () => BuildConfig.ENV === "pre";

/** Test builds show in the greeting which generation of the member service they use. */
export const generationMark = () => (isForTests() ? ` V${RemoteConfig.env ? 2 : 1}` : "");

/**
 * Switches to the other generation, in test builds only. What the device has stored belongs to the old one, so it is
 * deleted.
 */
export async function switchGeneration() {
  if (!isForTests()) return;
  try {
    await OriginalStorageModel.removeAllItems();
    await OriginalStorageModel.EnvText.saveIntoStorage({ useV2: !RemoteConfig.env });
    await restartApp();
  } catch {
    // What was deleted stays so; the next tap tries again.
  }
}
