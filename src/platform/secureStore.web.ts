import { createStore, del, get, keys, promisifyRequest, set, type UseStore } from "idb-keyval";
import { REMOTE_CONFIG_ITEM } from "./ownItems";
import type { StoreOptions } from "./secureStore";

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

/**
 * Each access ends by itself, without waiting for the page. Safari freezes a page that is left, and one frozen in the
 * middle of an access would keep the app from starting again.
 */
function openStore(database: string, name: string): UseStore {
  const access = createStore(database, name);
  return (mode, work) =>
    access(mode, (store) => {
      const result = work(store);
      store.transaction.commit();
      return result;
    });
}

const records = openStore("records", "records");
const keyStore = openStore("records-key", "key");

const bytes = (text: string) => new TextEncoder().encode(text);

/** The browser keeps the key and encrypts with it, but hands its bytes to no script. */
async function loadKey() {
  const stored = await get<CryptoKey>("key", keyStore);
  if (stored) return stored;
  const fresh = await crypto.subtle.generateKey({ name: "AES-GCM", length: 256 }, false, ["encrypt", "decrypt"]);
  try {
    await keyStore("readwrite", (store) => {
      store.add(fresh, "key");
      return promisifyRequest(store.transaction);
    });
    return fresh;
  } catch (failure) {
    // Another tab may have stored its key meanwhile: the first one holds.
    const first = await get<CryptoKey>("key", keyStore);
    if (first) return first;
    throw failure;
  }
}

let loading: Promise<CryptoKey> | undefined;

function encryptionKey() {
  loading ??= loadKey().catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

const cipher = (iv: Uint8Array<ArrayBuffer>, key: string) => ({ name: "AES-GCM", iv, additionalData: bytes(key) });

const turns = new Map<string, Promise<unknown>>();

/** Encryption takes longer for a longer text, so each record's reads and writes wait for those before them. */
function inTurn<Result>(key: string, work: () => Promise<Result>) {
  const turn = (turns.get(key) ?? Promise.resolve()).then(work, work);
  turns.set(key, turn);
  const leave = () => {
    if (turns.get(key) === turn) turns.delete(key);
  };
  turn.then(leave, leave);
  return turn;
}

export const getItem = (key: string, _options?: StoreOptions) =>
  inTurn(key, async () => {
    const sealed = await get<Sealed>(key, records);
    if (!sealed) return null;
    const data = await crypto.subtle.decrypt(cipher(sealed.iv, key), await encryptionKey(), sealed.data);
    return new TextDecoder().decode(data);
  });

export const setItem = (key: string, text: string, _options?: StoreOptions) =>
  inTurn(key, async () => {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(cipher(iv, key), await encryptionKey(), bytes(text));
    await set(key, { iv, data } satisfies Sealed, records);
  });

export const removeItem = (key: string, _options?: StoreOptions) => inTurn(key, () => del(key, records));

/** Browsers lose the key together with the records. */
export async function startEmptyIfLocked() {}

export async function getAllKeys() {
  await Promise.allSettled(turns.values());
  return (await keys<string>(records)).filter((key) => key !== REMOTE_CONFIG_ITEM);
}
