import { createBackend } from "../../createBackend.ts";
import { storeSession } from "../../testing/storeSession.ts";

const backend = createBackend();
beforeEach(backend.reset);

describe("the store refuses", () => {
  const address = "http://localhost/store/api/rest/V1.0/shoppinglist";

  it.each([
    ["a visitor", () => ({}), 403, "TOKEN"],
    ["an unknown token", (own: object) => ({ ...own, Authorization: "Bearer a.b.c" }), 403, "TOKEN"],
    ["somebody else's user id", (own: object) => ({ ...own, "X-TOL-USERID": "1" }), 400, undefined],
    ["a missing zone", (own: object) => ({ ...own, "X-TOL-ZONE": "" }), 400, undefined],
  ])("%s", async (_, headersFrom, code, errorType) => {
    const { headers } = await storeSession(backend, "12345678Z");
    const answer = await backend.fetch(address, { headers: headersFrom(headers) as Record<string, string> });
    expect(answer.status).toBe(code);
    expect((await answer.json()).meta).toMatchObject({ code, ...(errorType && { errorType }) });
  });

  it.each([
    ["POST", "/V2.0/shopping/cart/products?shippingMethod=D", { id: 1 }],
    ["POST", "/V2.0/shopping/cart/products?shippingMethod=D", [{ id: 1, quantity: 1, remarks: "" }]],
    ["POST", "/V1.0/order/process/checkout", {}],
    ["PUT", "/V1.0/shoppinglist/88103", {}],
    ["GET", "/V1.0/shipping/area/1323/timezone?dateFrom=soon", undefined],
    ["GET", "/V1.0/catalog/product?limit=many", undefined],
  ])("%s %s with bad values, saying why", async (method, path, body) => {
    const { call } = await storeSession(backend, "12345678Z");
    const answer = await call(method, path, body);
    expect([400, 404]).toContain(answer.status);
    expect(answer.body.meta).toMatchObject({ code: answer.status, message: expect.any(String) });
  });
});
