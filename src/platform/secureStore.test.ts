import { webcrypto } from "node:crypto";

type Store = typeof import("./secureStore");

const mockDatabase = new Map<string, unknown>();

jest.mock("idb-keyval", () => ({
  createStore: (name: string) => name,
  get: async (key: string, store: string) => mockDatabase.get(`${store}/${key}`),
  set: async (key: string, value: unknown, store: string) => void mockDatabase.set(`${store}/${key}`, value),
  update: async (key: string, change: (old: unknown) => unknown, store: string) =>
    void mockDatabase.set(`${store}/${key}`, change(mockDatabase.get(`${store}/${key}`))),
  del: async (key: string, store: string) => void mockDatabase.delete(`${store}/${key}`),
  keys: async (store: string) =>
    [...mockDatabase.keys()].filter((key) => key.startsWith(`${store}/`)).map((key) => key.slice(store.length + 1)),
}));

const mockKeychain = new Map<string, string>();

jest.mock("expo-secure-store", () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeychain.set(key, value),
}));

jest.mock("expo-crypto", () => ({ getRandomBytes: (count: number) => new Uint8Array(count).fill(7) }));

beforeAll(() => {
  Object.defineProperty(globalThis, "crypto", { value: webcrypto, configurable: true });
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

it("can be read in the browser after a reload, and stores no readable text there", async () => {
  await start("browser").setItem("token", "secret");
  expect(await start("browser").getItem("token")).toBe("secret");

  const sealed = mockDatabase.get("records/token") as { data: ArrayBuffer };
  expect(Buffer.from(sealed.data).toString("latin1")).not.toContain("secret");
});
