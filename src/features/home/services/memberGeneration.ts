import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { restartApp } from "#/platform/appControl";
import { BuildConfig } from "#/platform/buildConfig";

const isForTests = () => BuildConfig.ENV === "pre";

/** Builds for tests say in the greeting which generation of the member service they speak with. */
export const generationMark = () => (isForTests() ? ` V${RemoteConfig.env ? 2 : 1}` : "");

/** Goes over to the other generation, in builds for tests alone. What the device holds belongs to the last one. */
export async function switchGeneration() {
  if (!isForTests()) return;
  try {
    await OriginalStorageModel.removeAllItems();
    await OriginalStorageModel.EnvText.saveIntoStorage({ useV2: !RemoteConfig.env });
    await restartApp();
  } catch {
    // What is forgotten stays so; the next tap tries again.
  }
}
