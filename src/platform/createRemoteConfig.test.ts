import { useDevBackend } from "../../dev-backend/testing/useDevBackend";
import { createRemoteConfig } from "./createRemoteConfig";

describe("remote configuration", () => {
  const backend = useDevBackend();
  let stored: string | undefined;
  beforeEach(() => {
    stored = undefined;
  });

  const start = () =>
    createRemoteConfig({
      read: () => stored,
      write: (text) => {
        stored = text;
      },
    });

  it("has the last activated values at once when the app starts again", async () => {
    backend.setRemoteConfig({ smart_list_search_product: 12, maintenance: true, smart_list_name: "rapida" });
    const first = start();
    await first.setDefaults({ smart_list_name: "lista", own_default: "here" });
    await first.fetchRemoteConfig();
    expect(first.getRemoteString("smart_list_name")).toBe("lista");
    await first.activateRemoteConfig();

    const second = start();
    expect(second.getRemoteString("smart_list_name")).toBe("rapida");
    expect(second.getRemoteNumber("smart_list_search_product")).toBe(12);
    expect(second.getRemoteBoolean("maintenance")).toBe(true);
    expect([second.getRemoteString("no"), second.getRemoteNumber("no"), second.getRemoteBoolean("no")]).toEqual([
      "",
      0,
      false,
    ]);
  });

  it("asks again only when its values are too old, and keeps them when the service fails", async () => {
    const config = start();
    await config.fetchRemoteConfig();
    await config.fetchRemoteConfig(300);
    expect(backend.callsTo("GET /values")).toHaveLength(1);

    backend.failNext("GET /values", { status: 500 });
    await expect(config.fetchRemoteConfig(0)).rejects.toThrow("500");
    await config.activateRemoteConfig();
    expect(config.getRemoteString("iam_client_id")).not.toBe("");
  });
});
