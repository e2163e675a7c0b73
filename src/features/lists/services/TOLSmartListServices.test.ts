import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { SmartListSliceActions } from "../model/SmartListReducer";
import { TOLSmartListServices } from "./TOLSmartListServices";

const LOAD = "GET /V1.0/smart/list/name/{name}";
const ADD = "POST /V1.0/smart/list/{id}/product";

const service = TOLSmartListServices.getInstance();
const shown = () => AppStore.getState().SmartListReducer.defaultList?.products.map(({ name }) => name);

describe("the quick list", () => {
  const backend = useDevBackend();
  const stored = () => backend.world.lists.quickLists[backend.world.members[0].id]?.items.map(({ name }) => name);

  beforeEach(async () => {
    await startSession(backend);
    AppStore.dispatch(SmartListSliceActions.onResetReducer());
  });

  it("stays in step with the store through quick changes, even if the first one is slow", async () => {
    const { id, products } = await service.getDefaultList();
    const [milk, bread, tomatoes, coffee] = products;
    backend.failNext(ADD, { delayMs: 30 });
    await Promise.all([
      service.addItemIntoList(id, "  huevos "),
      service.deleteItemFromList(id, milk.id),
      service.modifyItemFromList(id, bread.id, " pan "),
    ]);
    expect(shown()).toEqual([" pan ", tomatoes.name, coffee.name, "huevos"]);
    expect(shown()).toEqual(stored());

    backend.failNext(ADD, { status: 500 });
    await expect(service.addItemIntoList(id, "sal")).rejects.toBeDefined();
    expect(shown()).toHaveLength(4);
    await service.deleteAllItemsFromList(id, "");
    expect([shown(), stored()]).toEqual([[], []]);
  });

  it("keeps a word that was added while the list was still loading", async () => {
    const list = await service.getDefaultList();
    const { letGo } = backend.holdNext(LOAD, { status: 200, body: list });
    const late = service.getDefaultList();
    await service.addItemIntoList(list.id, "huevos");
    letGo();
    await late;
    expect(shown()).toContain("huevos");
  });

  it("may be empty and come without products", async () => {
    backend.failNext(LOAD, { status: 200, body: { id: 1, name: "smartlist" } });
    await service.getDefaultList();
    expect(shown()).toEqual([]);
  });

  it("does not wait for the last member's request", async () => {
    const { hasCome, letGo } = backend.holdNext(LOAD);
    service.getDefaultList().catch(() => {});
    await hasCome;
    await startSession(backend, { member: backend.world.members[1] });
    expect((await service.getDefaultList()).products).toEqual([]);
    await letGo();
    expect(shown()).toEqual([]);
  });

  it("finds products for an entry, page by page", async () => {
    await service.getItemConvertedList("café & té", 0, 2);
    const { products, hasMore } = await service.getItemConvertedList("leche", 0, 2);
    const next = await service.getItemConvertedList("leche", products.length);
    expect([products.length, hasMore, next.products.length > 2]).toEqual([2, true, true]);
    const [query, , page] = backend.callsTo("GET /V1.0/catalog/searcher/products").map((call) => call.query);
    expect([query.get("q"), query.get("filters")]).toEqual(["café & té", "q:café & té;"]);
    expect([page.get("offset"), page.get("limit")]).toEqual(["2", "20"]);
  });
});
