import { fetchAndActivate, getAll, getRemoteConfig } from "@react-native-firebase/remote-config";
import { createMMKV } from "react-native-mmkv";
import { createRemoteConfig, type RemoteValues } from "./createRemoteConfig";
import { hasFirebase } from "./hasFirebase";

async function downloadFromFirebase(maxAgeSeconds: number): Promise<RemoteValues> {
  const remoteConfig = getRemoteConfig();
  remoteConfig.settings = { ...remoteConfig.settings, minimumFetchIntervalMillis: maxAgeSeconds * 1000 };
  await fetchAndActivate(remoteConfig);
  return Object.fromEntries(Object.entries(getAll(remoteConfig)).map(([key, value]) => [key, value.asString()]));
}

const store = createMMKV({ id: "remote-config" });

export const {
  setDefaults,
  fetchRemoteConfig,
  activateRemoteConfig,
  getRemoteString,
  getRemoteNumber,
  getRemoteBoolean,
} = createRemoteConfig({
  read: () => store.getString("values"),
  write: (text) => store.set("values", text),
  // A build without Firebase asks the chain's own service, as browsers do.
  download: hasFirebase ? downloadFromFirebase : undefined,
});
