import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EmpathyQueryAnalytics } from "#/core/analytics/EmpathyQueryAnalytics";
import { startSession } from "#/core/requests/testing/startSession";
import { I18nUtils } from "#/i18n/I18nUtils";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { shopPromotions } from "../../../../dev-backend/world/shopData";
import { TaskTolGetProduct } from "../api/productCalls";
import type { ProductListFilters } from "../model/ProductListFilters";
import { catalogRepository } from "./catalogRepository";

const LIST = "GET /V1.0/catalog/product";
const SEARCH = "GET /V1.0/catalog/searcher/products";
const BUNDLE = "GET /V1.0/catalog/product/bundle";

const TOKEN_REFUSED = { status: 403, errorType: "TOKEN" };

describe("the catalogue", () => {
  const backend = useDevBackend();
  beforeEach(() => startSession(backend));
  afterEach(() => {
    jest.useRealTimers();
    I18nUtils.setLocale("es");
  });

  /** The parameters of the last call to the store, without those that every call has. */
  const lastQuery = (call = LIST) => {
    const { orderById, limit, offset, ...query } = Object.fromEntries(backend.callsTo(call).at(-1)?.query ?? []);
    return query;
  };

  const brand = { id: "1", name: "", groupName: "filter.brand", value: "A&B" };
  const deferred = { id: "2", name: "", groupName: "filter.offerDeferred", value: "true" };
  const landing = { key: "n", value: "filter.novelty:true", name: "", groupValue: "101" };

  it.each<[string, ProductListFilters, Record<string, string>]>([
    ["nothing", {}, { categories: "99999" }],
    ["a category", { category: "1110", promotionId: 7 }, { categories: "1110", promotionId: "7" }],
    ["a group before a landing's", { group: "200", landingCode: landing }, { groups: "200", filters: landing.value }],
    ["a landing's group", { landingCode: { ...landing, value: undefined } }, { groups: "101" }],
    [
      "what the member has bought",
      { category: "", purchasedProducts: true, showRecommendations: true },
      { purchasedProducts: "true", showRecommendations: "true" },
    ],
    [
      "filter values",
      { filters: [brand, deferred, { ...brand, value: "C" }], landingCode: { ...landing, groupValue: undefined } },
      { filters: "filter.brand:A&B,C;filter.offerDeferred:true,filter.novelty:true" },
    ],
  ])("is asked for %s", async (_, filters, query) => {
    await catalogRepository.getProductList(filters);
    expect(lastQuery()).toEqual(query);
  });

  it("is asked again for the same products after the store has refused the token", async () => {
    backend.failNext(LIST, TOKEN_REFUSED);
    await catalogRepository.getProductList({ category: "", purchasedProducts: true });
    expect(backend.callsTo(LIST)).toHaveLength(2);
    expect(lastQuery()).toEqual({ purchasedProducts: "true" });
  });

  it("gives landings without waiting for the store's login, and after the store has refused the token", async () => {
    await expect(catalogRepository.getNewsProductsLandingInfo()).resolves.toMatchObject({ landingCode: { key: "n" } });
    expect(backend.callsTo("GET /V2.0/shopping/cart")).toEqual([]);
    backend.failNext("GET /V1.0/landing/n", TOKEN_REFUSED);
    await expect(catalogRepository.getNewsProductsLandingInfo()).resolves.toBeTruthy();
  });

  it("names a landing in the member's language, also right after the start", async () => {
    I18nUtils.setLocale("ca");
    await expect(catalogRepository.getLandingInfoById("f")).resolves.toMatchObject({
      landingCode: { name: "Fullet d’ofertes" },
    });
  });

  it("is not asked again for a landing that got no answer", async () => {
    backend.failNext("GET /V1.0/landing/n", { status: 0, times: 2 });
    await expect(catalogRepository.getNewsProductsLandingInfo()).rejects.toBeDefined();
    expect(backend.callsTo("GET /V1.0/landing/n")).toHaveLength(1);
  });

  it("is searched by text alone, and marks each product with the search that found it", async () => {
    const report = jest.spyOn(EmpathyQueryAnalytics, "logQuery").mockResolvedValue();
    const view = jest.spyOn(AnalyticsUtils, "logViewItemList");
    jest.useFakeTimers({ advanceTimers: true });
    await catalogRepository.getProductList({ query: "pan", category: "1110" });
    const { data, totalItems } = await catalogRepository.getProductList({ query: "leche", offset: 20 });
    expect(lastQuery(SEARCH)).toEqual({ q: "leche" });
    expect(totalItems).toBeGreaterThan(data.length);
    expect(data[1]).toMatchObject({ empathy: { position: 1, page: 2 }, productData: { searchTerm: "leche" } });
    expect(view.mock.lastCall).toEqual([expect.any(Array), "leche", undefined]);
    jest.advanceTimersByTime(2000);
    expect(report.mock.calls).toEqual([["leche", 20, data.length]]);
  });

  it("encodes a caller's own filter text once, and gives visitors no recommendations", async () => {
    await startSession(backend, { isVisitor: true });
    const request = { filters: "q:pan & agua;", showRecommendations: true };
    await new TaskTolGetProduct().makeSimplyCall({ request });
    expect(lastQuery()).toMatchObject({ filters: "q:pan & agua;", showRecommendations: "false" });
  });

  it("gives a bundle with its products, also for an id given as text, and after the store has refused the token", async () => {
    const { promotionId, products, es } = shopPromotions.find(({ way }) => way === "bundle") ?? shopPromotions[0];
    backend.failNext(BUNDLE, TOKEN_REFUSED);
    const bundle = await catalogRepository.getPromotionInfo(String(promotionId));
    expect(bundle.products.map(({ code }) => code)).toEqual(products);
    expect(bundle.title).toBe(es);
    expect(bundle.to?.isAfter(bundle.from)).toBe(true);
  });

  it("drops incomplete products from a bundle and from the suggestions", async () => {
    const offers = [{ id: 1, promotionId: 7, applicationTargetType: 11, from: "20270101", to: "20270131" }];
    const bread = { id: 1, productData: { name: "Pan" }, offers };
    const groups = [{ products: [{ product: bread }, {}] }, { products: [{ product: { id: 2 } }] }];
    backend.failNext(BUNDLE, { status: 200, body: { groups } });
    await expect(catalogRepository.getPromotionInfo(7)).resolves.toMatchObject({ products: [bread] });
    const products = [null, { id: 2 }, bread];
    backend.failNext("GET /V1.0/carousel/state/VALIDAR_TUS_MAS_COMPRADOS", { status: 200, body: { products } });
    await expect(catalogRepository.getUserProductsSuggested()).resolves.toEqual([bread]);
  });

  const noBundle = { groups: [{ products: [] }] };
  it.each([
    ["a landing without products", "GET /V1.0/landing/n", { code: "n", name: "N", attributes: [] }, "NO_DATA"],
    ["a bundle without products", BUNDLE, noBundle, "NO_DATA"],
  ])("rejects %s", async (_, call, body, reason) => {
    backend.failNext(call, { status: 200, body });
    const { getNewsProductsLandingInfo, getPromotionInfo } = catalogRepository;
    await expect(call.includes("landing") ? getNewsProductsLandingInfo() : getPromotionInfo(1)).rejects.toBe(reason);
  });

  it("suggests products, and fails when no answer comes", async () => {
    const state = "GET /V1.0/carousel/state/VALIDAR_TUS_MAS_COMPRADOS";
    expect((await catalogRepository.getUserProductsSuggested()).length).toBeGreaterThan(0);
    backend.failNext(state, { status: 200, body: {} });
    expect(await catalogRepository.getUserProductsSuggested()).toEqual([]);
    backend.failNext(state, { status: 0 });
    await expect(catalogRepository.getUserProductsSuggested()).rejects.toBe("GENERIC_ERROR");
  });

  it("finds products like another one, also after the store has refused the token", async () => {
    const [{ code }] = (await catalogRepository.getProductList({})).data;
    backend.failNext("GET /V1.0/carousel/state/PRODUCT_DETAIL_RIGHT", TOKEN_REFUSED);
    backend.failNext("GET /V1.0/carousel/state/PRODUCT_SUBSTITUTION", TOKEN_REFUSED);
    const delivery = { shippingMethod: "D", shippingZoneId: 1323, offset: 0 };
    const related = await catalogRepository.getAffinityProductsByCode({ productId: code, modeAp: false, ...delivery });
    const others = await catalogRepository.getProductAlternatives({ productCode: code, isApMode: true, ...delivery });
    expect(related.data.length).toBeGreaterThan(0);
    expect(others).toEqual(related);
    expect(lastQuery("GET /V1.0/carousel/state/PRODUCT_SUBSTITUTION")).toEqual({
      productCode: code,
      modeAp: "true",
      loadCoupons: "true",
      shippingMethod: "D",
      shippingZoneId: "1323",
    });
  });
});
