import { startSession } from "#/core/requests/testing/startSession";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { asUserGetLastShoppingProducts } from "./asUserGetLastShoppingProducts";

const ORDERS = "GET /V1.0/user/orders";

const delivery = { date: "2027-01-02T10:00:00Z", address: { streetType: "C", street: "Major" } };
const order = (orderId: number, parentOrderId?: number) => ({
  order: { orderId, parentOrderId, date: "2027-01-01T10:00:00Z", orderStateId: "ACCEPTED" },
  delivery,
});
const detail = (orderId: number, products: number[], parentOrderId?: number) => ({
  ...order(orderId, parentOrderId),
  productDetail: {
    productCategories: [
      { order: 1 },
      { order: 2, products: products.map((productId) => ({ product: { productId } })) },
    ],
  },
});

describe("the last purchase", () => {
  const backend = useDevBackend();
  beforeEach(() => startSession(backend));

  it("includes the order to which it was added", async () => {
    backend.failNext(ORDERS, { status: 200, body: { hasMore: false, orders: [order(2, 1), order(3)] } });
    backend.failNext(`${ORDERS}/2`, { status: 200, body: detail(2, [20, 10], 1) });
    backend.failNext(`${ORDERS}/1`, { status: 200, body: detail(1, [10]) });
    const lines = await asUserGetLastShoppingProducts();
    expect(lines.map(({ product }) => product.id)).toEqual([20, 10, 10]);
  });

  it.each([
    ["nothing has been bought yet", { status: 200, body: { hasMore: false } }, "NO_DATA"],
    ["the store does not answer", { status: 500 }, "GENERIC_ERROR"],
  ])("fails when %s", async (_, answer, reason) => {
    backend.failNext(ORDERS, answer);
    await expect(asUserGetLastShoppingProducts()).rejects.toBe(reason);
  });
});
