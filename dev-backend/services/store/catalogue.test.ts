/*
 * Checks how filter texts are read and whether the catalogue routes answer with usable products.
 * The table of cases calls readFilters directly, while the other two tests send requests through a
 * store session on one shared backend. Landing filters and filter values are taken from earlier
 * answers and sent back as queries, so the routes are tested against each other.
 */
import { createBackend } from "../../createBackend.ts";
import { storeSession } from "../../testing/storeSession.ts";
import { readFilters } from "./catalogue.ts";

const backend = createBackend();

describe("filters", () => {
  // The first case holds an escaped comma, which must be decoded before the values are split. The
  // third holds a lone "%" that must survive.
  it.each([
    ["filter.brand:A%2CB;filter.offerDeferred:true", { "filter.brand": ["A", "B"], "filter.offerDeferred": ["true"] }],
    ["filter.brand:A,filter.ownBrand:true", { "filter.brand": ["A"], "filter.ownBrand": ["true"] }],
    ["q:leche 0% azúcar;", { q: ["leche 0% azúcar"] }],
    ["", {}],
  ])("%s", (text, filters) => {
    expect(Object.fromEntries(readFilters(text))).toEqual(filters);
  });
});

it("each landing, banner code and filter value leads to products", async () => {
  const { call } = await storeSession(backend, "12345678Z");
  const count = async (query: string) => (await call("GET", `/V1.0/catalog/product?${query}`)).body.totalCount;
  for (const code of ["n", "f", "mmpp"]) {
    const { attributes } = (await call("GET", `/V1.0/landing/${code}`)).body;
    expect(await count(`filters=${attributes[0].value}`)).toBeGreaterThan(20);
  }
  for (const code of ["ESMORZAR27", "HORTA27", "CELLER27"])
    expect(await count(`promotionCodeClient=${code}`)).toBeGreaterThan(10);
  const { body: groups } = await call("GET", "/V2.0/catalog/product/filter?visibleGrid=true&categories=1100");
  for (const { filters } of groups)
    for (const { id, values } of filters)
      expect(await count(`categories=1100&filters=${id}:${values[0].id}`)).toBeGreaterThan(0);
});

it("pages follow one another without gaps or repetitions", async () => {
  const { call } = await storeSession(backend, "12345678Z");
  const page = async (offset: number) =>
    (await call("GET", `/V1.0/catalog/searcher/products?q=tomate&orderById=13&limit=20&offset=${offset}`)).body.catalog;
  const first = await page(0);
  const ids = first.products.map(({ id }: { id: number }) => id);
  let last = first;
  while (last.hasMore) {
    // The ids collected so far serve as the next offset, so a short page cannot cause a gap.
    last = await page(ids.length);
    ids.push(...last.products.map(({ id }: { id: number }) => id));
  }
  // A Set drops repeated ids, so a product shown twice in place of another leaves the size below
  // totalCount.
  expect(new Set(ids).size).toBe(first.totalCount);
});
