import { createRemoteConfig } from "./createRemoteConfig";

export const remoteConfigClient = createRemoteConfig();
