import { createRemoteConfig } from "./createRemoteConfig";

export const {
  setDefaults,
  fetchRemoteConfig,
  activateRemoteConfig,
  hasRemoteValues,
  getRemoteString,
  getRemoteNumber,
  getRemoteBoolean,
} = createRemoteConfig();
