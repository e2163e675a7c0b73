import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { useDevBackend } from "../../../dev-backend/testing/useDevBackend";
import { AppStore } from "../state/AppStore";
import { TolUserDataReducerSliceActions } from "../state/TolUserDataReducer";
import { EmpathyQueryAnalytics as search } from "./EmpathyQueryAnalytics";

const product = (id: number, extra: Partial<TolProduct> = {}, searchTerm?: string) =>
  ({ id, code: `c${id}`, productData: { name: `Producto ${id}`, searchTerm }, ...extra }) as TolProduct;
const found = (id: number) => product(id, { empathy: { position: 3, page: 2 } });

describe("the product search", () => {
  const backend = useDevBackend();

  /** What the search service was told, in order, such as "query leche" or "click 7-0". */
  const reports = () =>
    backend.calls.map(({ path, query }) => `${path.split("/").at(-1)} ${query.get("productId") ?? query.get("q")}`);

  it("reports the first page of each new search once, with the whole text even where it holds an &", async () => {
    await search.logClick(found(1));
    await search.logQuery("pan & leche", 0, 20);
    await search.logQuery("pan & leche", 0, 20);
    await search.logQuery("café", 20, 20);
    await search.logQuery("");
    expect(backend.calls).toHaveLength(1);
    expect(Object.fromEntries(backend.calls[0].query)).toMatchObject({
      q: "pan & leche",
      page: "0",
      totalHits: "20",
      origin: "default",
      lang: "es",
      scope: "app",
    });
  });

  it("repeats the report of a search only if the first one got no answer", async () => {
    backend.failNext("GET /query", { status: 500 });
    await search.logQuery("leche");
    backend.failNext("GET /query", { status: 0 });
    await expect(search.logQuery("pan")).rejects.toBeDefined();
    await search.logQuery("pan");
    expect(reports()).toEqual(["query leche", "query pan", "query pan"]);
  });

  it("reports a click before the add-to-cart when a found product was never opened", async () => {
    await search.logQuery("leche");
    await search.logClick(product(1));
    await search.logAdd2Card(found(2));
    await search.logAdd2Card(found(2));
    search.deleteClickData();
    await search.logAdd2Card(found(2));
    const both = ["click 2-0", "add2cart c2"];
    expect(reports()).toEqual(["query leche", ...both, "add2cart c2", ...both]);
    expect(Object.fromEntries(backend.calls[1].query)).toMatchObject({
      q: "leche",
      position: "3",
      page: "2",
      title: "Producto 2",
    });
  });

  it("reports every bought product that a search had found, in the zone of the purchase", async () => {
    AppStore.dispatch(TolUserDataReducerSliceActions.onChangeDefaultCPCode({ id: "12" }));
    backend.failNext("GET /checkout", { status: 0 });
    await search.trackCheckout([product(1, {}, "pan"), product(2), product(3, {}, "leche")], 99);
    expect(reports()).toEqual(["checkout 1-12", "checkout 3-12"]);
    expect(Object.fromEntries(backend.calls[1].query)).toMatchObject({
      q: "leche",
      page: "0",
      position: "0",
      transactionId: "99",
    });
  });
});
