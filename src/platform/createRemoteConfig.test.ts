import { useDevBackend } from "../../dev-backend/testing/useDevBackend";
import { createRemoteConfig } from "./createRemoteConfig";
import { REMOTE_CONFIG_ITEM } from "./ownItems";
import { getAllKeys, removeItem } from "./secureStore";

describe("remote configuration", () => {
  const backend = useDevBackend();
  beforeEach(() => removeItem(REMOTE_CONFIG_ITEM));

  it("still has the last activated values when the app starts again without the service", async () => {
    backend.setRemoteConfig({ smart_list_search_product: 12, maintenance: true, smart_list_name: "rapida" });
    const first = createRemoteConfig();
    await first.setDefaults({ smart_list_name: "lista", own_default: "here" });
    await first.fetchRemoteConfig();
    expect([first.getRemoteString("smart_list_name"), first.hasRemoteValues()]).toEqual(["lista", false]);
    expect(await first.activateRemoteConfig()).toBe(true);
    expect(await first.activateRemoteConfig()).toBe(false);

    backend.failNext("GET /values", { status: 0 });
    const second = createRemoteConfig();
    await expect(second.fetchRemoteConfig(0)).rejects.toThrow();
    // The second attempt accepts the values stored at the last start.
    await second.fetchRemoteConfig();
    expect(backend.callsTo("GET /values")).toHaveLength(2);
    expect(second.hasRemoteValues()).toBe(true);
    expect(second.getRemoteString("smart_list_name")).toBe("rapida");
    expect(second.getRemoteNumber("smart_list_search_product")).toBe(12);
    expect(second.getRemoteBoolean("maintenance")).toBe(true);
    expect([second.getRemoteString("no"), second.getRemoteNumber("no"), second.getRemoteBoolean("no")]).toEqual([
      "",
      0,
      false,
    ]);
  });

  it("asks again only when its values are too old, or seem to come from the future", async () => {
    const config = createRemoteConfig();
    await Promise.all([config.fetchRemoteConfig(1), config.fetchRemoteConfig(300)]);
    await config.fetchRemoteConfig(300);
    expect(backend.callsTo("GET /values")).toHaveLength(1);
    jest.spyOn(Date, "now").mockReturnValue(Date.now() - 60_000);
    await config.fetchRemoteConfig(300);
    jest.restoreAllMocks();
    expect(backend.callsTo("GET /values")).toHaveLength(2);
  });

  it("is not deleted along with the app's records", async () => {
    const config = createRemoteConfig();
    await config.fetchRemoteConfig();
    await config.activateRemoteConfig();
    expect(await getAllKeys()).toEqual([]);
  });
});
