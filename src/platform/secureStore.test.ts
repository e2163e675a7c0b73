import { webcrypto } from "node:crypto";

type Store = typeof import("./secureStore");

const databases = new Map<string, Map<string, unknown>>();

function answer<Result>(result: Result) {
  const request: { result: Result; onsuccess?: () => void } = { result };
  queueMicrotask(() => request.onsuccess?.());
  return request;
}

/** A browser's database as a page finds it that Safari has frozen: a transaction ends only if it was told to. */
const indexedDB = {
  open(name: string) {
    const entries = databases.get(name) ?? new Map<string, unknown>();
    databases.set(name, entries);
    const put = (value: unknown, key: string) => answer(entries.set(key, value));
    const startTransaction = () => {
      const transaction = {
        oncomplete: () => {},
        onerror: () => {},
        commit: () => queueMicrotask(() => transaction.oncomplete()),
        objectStore: () => ({
          transaction,
          put,
          add: (value: unknown, key: string) =>
            entries.has(key) ? queueMicrotask(() => transaction.onerror()) : put(value, key),
          get: (key: string) => answer(entries.get(key)),
          delete: (key: string) => answer(entries.delete(key)),
          getAllKeys: () => answer([...entries.keys()]),
        }),
      };
      return transaction;
    };
    return answer({ transaction: startTransaction });
  },
};

const mockKeychain = new Map<string, string>();

jest.mock("expo-secure-store", () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeychain.set(key, value),
}));

jest.mock("expo-crypto", () => ({ getRandomBytes: (count: number) => new Uint8Array(count).fill(7) }));

beforeAll(() => {
  Object.defineProperty(globalThis, "crypto", { value: webcrypto, configurable: true });
  Object.assign(globalThis, { indexedDB });
});

/** The store as the next start of the app finds it, with its module loaded again. */
function start(file: string): Store {
  let store: Store | undefined;
  jest.isolateModules(() => {
    store = file === "phone" ? require("./secureStore") : require("./secureStore.web");
  });
  return store as Store;
}

describe.each(["phone", "browser"])("the secure store of a %s", (file) => {
  const address = "https://store.example/api/rest?lang=es&q=café/leche:1#%20";

  it("keeps large texts, takes whole addresses as keys, and lists them", async () => {
    const store = start(file);
    const text = "ñ€🥖".repeat(300_000);
    await store.setItem(address, text);
    await store.setItem("UserLogin", "{}");
    expect((await store.getItem(address)) === text).toBe(true);
    expect((await store.getAllKeys()).sort()).toEqual(["UserLogin", address]);

    await store.removeItem(address);
    expect(await store.getItem(address)).toBeNull();
    expect(await store.getAllKeys()).toEqual(["UserLogin"]);
  });

  it("holds the last save, however long the ones before took", async () => {
    const store = start(file);
    const saves = [store.setItem("Settings", "x".repeat(2_000_000)), store.setItem("Settings", "last")];
    expect(await store.getItem("Settings")).toBe("last");
    await Promise.all(saves);
    expect(await store.getItem("Settings")).toBe("last");
  });
});

it("starts empty when the phone no longer gives the key, and deletes nothing that can be opened", async () => {
  const store = start("phone");
  const isShut = jest.spyOn(mockKeychain, "get").mockImplementation(() => {
    throw new Error("The key store is shut");
  });
  await expect(store.getItem("UserLogin")).rejects.toThrow();
  await store.startEmptyIfLocked();
  await store.setItem("UserLogin", "{}");
  isShut.mockRestore();
  await store.startEmptyIfLocked();
  expect(await store.getItem("UserLogin")).toBe("{}");
});

it("keeps what two tabs of a browser save at the first start", async () => {
  databases.clear();
  const tabs = [start("browser"), start("browser")];
  await Promise.all(tabs.map((tab, index) => tab.setItem(`tab ${index}`, "saved")));
  expect(await tabs[0].getItem("tab 1")).toBe("saved");
  expect(await tabs[1].getItem("tab 0")).toBe("saved");
});

it("can be read in the browser after a reload, and stores no readable text there", async () => {
  await start("browser").setItem("token", "secret");
  expect(await start("browser").getItem("token")).toBe("secret");

  const sealed = databases.get("records")?.get("token") as { data: ArrayBuffer };
  expect(Buffer.from(sealed.data).toString("latin1")).not.toContain("secret");
});
