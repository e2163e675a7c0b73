import { getRandomBytes } from "expo-crypto";
import * as Keychain from "expo-secure-store";
import { createMMKV, type MMKV } from "react-native-mmkv";
import { REMOTE_CONFIG_ITEM } from "./ownItems";

const KEY_NAME = "store-key";

/** 32 characters, as the encryption wants them. */
const newKey = () => Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, "0")).join("");

async function keepNewKey() {
  const key = newKey();
  await Keychain.setItemAsync(KEY_NAME, key, { keychainAccessible: Keychain.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });
  return key;
}

/** Opened with another key than it was written with, the store is emptied. */
const openWith = (encryptionKey: string) => createMMKV({ id: "records", encryptionKey, encryptionType: "AES-256" });

const openStore = async () => openWith((await Keychain.getItemAsync(KEY_NAME)) || (await keepNewKey()));

let opening: Promise<MMKV> | undefined;

/** Calls run in their order: only opening the store takes time, the store itself is synchronous. */
function withStore<Result>(work: (store: MMKV) => Result) {
  opening ??= openStore().catch((error) => {
    opening = undefined;
    throw error;
  });
  return opening.then(work);
}

/**
 * For a phone that keeps refusing to give the key: the records begin again, empty, under a new one. If the phone does
 * not store that key either, they last only until the app ends.
 */
export const startEmptyIfLocked = () =>
  withStore(() => {}).catch(() => {
    opening = keepNewKey().catch(newKey).then(openWith);
  });

/** All records share one key, which never leaves this device: what the options of a record ask for. */
export type StoreOptions = { accessible?: string };

export const getItem = (key: string, _options?: StoreOptions) => withStore((store) => store.getString(key) ?? null);

export const setItem = (key: string, text: string, _options?: StoreOptions) =>
  withStore((store) => store.set(key, text));

export const removeItem = (key: string, _options?: StoreOptions) =>
  withStore((store) => {
    store.remove(key);
  });

export const getAllKeys = () => withStore((store) => store.getAllKeys().filter((key) => key !== REMOTE_CONFIG_ITEM));
