/*
 * Tests what the backend does around its services: requested failures, error bodies, resets and
 * held calls. Calls go in through `fetch`, while `backend` orders failures, reads the call log and
 * looks into the world. A failure must be ordered before the call that it is to hit.
 */
import { storeSession } from "./testing/storeSession.ts";
import { useDevBackend } from "./testing/useDevBackend.ts";
import { ownProduct } from "./world/shopData.ts";

const BASE = "http://localhost:8090";
const STORES = `${BASE}/shops/services/shops/getAll/es`;

describe("the backend", () => {
  const backend = useDevBackend();

  describe("requested failures", () => {
    it("hit the calls that match the pattern, as often as asked", async () => {
      backend.failNext("GET /services/shops/getAll/{lang}", { status: 503, times: 2 });
      // A call to another path in between must neither fail nor use up one of the two failures.
      const other = await fetch(`${BASE}/remote-config/values`);
      // The elements are awaited from left to right, so the calls do not overlap and the third
      // finds no failure left.
      const statuses = [await fetch(STORES), await fetch(STORES), await fetch(STORES)].map(({ status }) => status);
      expect([other.status, ...statuses]).toEqual([200, 503, 503, 200]);
      expect(backend.callsTo("GET /services/shops/getAll/{lang}").map(({ status }) => status)).toEqual([503, 503, 200]);
    });

    it("break the connection when the status is 0", async () => {
      backend.failNext("GET /services/shops/getAll/es", { status: 0 });
      await expect(fetch(STORES)).rejects.toThrow();
    });

    it("look like the service's own refusals", async () => {
      // No `body` is given, so the backend builds the store's own error body from the status and
      // `errorType`.
      backend.failNext("GET /V2.0/shopping/cart", { status: 403, errorType: "TOKEN" });
      const refusal = await fetch(`${BASE}/store/api/rest/V2.0/shopping/cart?shippingMethod=D`);
      expect(await refusal.json()).toEqual({ meta: { code: 403, errorType: "TOKEN" } });
    });
  });

  it.each([
    ["broken JSON", "/member-v1/V1_auth/login_v2", "{", 400, { success: false, message: expect.any(String) }],
    ["a body that is no object", "/receipts/api/tickets", "null", 400, { message: expect.any(String) }],
    [
      "a value of the wrong type",
      "/store/api/rest/V1.0/account/externaltoken",
      '{"externalToken":5,"refreshToken":5}',
      400,
      { meta: { code: 400, message: expect.any(String) } },
    ],
    ["an unknown path", "/panel/api/nothing", "{}", 404, { message: expect.any(String) }],
  ])("answers %s in the service's form", async (_, path, body, status, answer) => {
    // "{" cannot be parsed at all, whereas "null" is valid JSON and must be refused for not being
    // an object.
    const response = await fetch(BASE + path, { method: "POST", headers: { Authorization: "development" }, body });
    expect(response.status).toBe(status);
    expect(await response.json()).toEqual(answer);
  });

  it("can be reset to its first state", async () => {
    await fetch(`${BASE}/dev/remote-config`, { method: "PUT", body: JSON.stringify({ maintenance: true }) });
    // Changes the world directly, to show that a reset also undoes what no service has done.
    backend.world.members[0].email = "other@example.com";
    await fetch(`${BASE}/dev/reset`, { method: "POST" });
    const settings = await (await fetch(`${BASE}/remote-config/values`)).json();
    expect(settings.maintenance).toBe(false);
    // `backend.world` is read again here, since an object kept from before the reset would still
    // have the changed address.
    expect(backend.world.members[0].email).toBe("empar.ferrandis@example.com");
  });

  it("is not changed by calls that were still running at a reset", async () => {
    const { call } = await storeSession(backend, "12345678Z");
    // Must come before the call, which would otherwise be answered at once.
    const { hasCome, letGo } = backend.holdNext("POST /V2.0/shopping/cart/products");
    const line = { id: ownProduct("Café molido natural").id, quantity: 1, remarks: "" };
    // Not awaited: the call cannot end before `letGo`, so awaiting it here would block the test.
    const adding = call("POST", "/V2.0/shopping/cart/products?shippingMethod=D&modeAp=false&loadCoupons=true", [line]);
    // Without this wait the reset could come before the call has arrived, and the call would
    // simply run in the new world.
    await hasCome;
    backend.reset();
    letGo();
    // The held call notices that the world is another one and breaks off before the store's
    // handler runs, so the new cart stays empty.
    await expect(adding).rejects.toThrow();
    expect(backend.world.carts[backend.world.members[0].id].lines).toEqual([]);
  });
});
