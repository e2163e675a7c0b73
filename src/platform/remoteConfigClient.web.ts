import { createRemoteConfig } from "./createRemoteConfig";

const ITEM = "remote-config";

export const {
  setDefaults,
  fetchRemoteConfig,
  activateRemoteConfig,
  getRemoteString,
  getRemoteNumber,
  getRemoteBoolean,
} = createRemoteConfig({
  read: () => localStorage.getItem(ITEM),
  write: (text) => localStorage.setItem(ITEM, text),
});
