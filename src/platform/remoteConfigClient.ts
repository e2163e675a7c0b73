import { fetchAndActivate, getAll, getRemoteConfig } from "@react-native-firebase/remote-config";
import { createRemoteConfig, DOWNLOAD_TIMEOUT_MS, type RemoteValues } from "./createRemoteConfig";
import { hasFirebase } from "./hasFirebase";

async function downloadFromFirebase(maxAgeSeconds: number): Promise<RemoteValues> {
  const remoteConfig = getRemoteConfig();
  remoteConfig.settings = {
    minimumFetchIntervalMillis: maxAgeSeconds * 1000,
    fetchTimeoutMillis: DOWNLOAD_TIMEOUT_MS,
  };
  await fetchAndActivate(remoteConfig);
  return Object.fromEntries(Object.entries(getAll(remoteConfig)).map(([key, value]) => [key, value.asString()]));
}

/** A build without Firebase asks the chain's own service, as browsers do. */
export const remoteConfigClient = createRemoteConfig(hasFirebase ? downloadFromFirebase : undefined);
