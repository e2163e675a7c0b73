/*
 * Answers the store's requests for products, filters, carousels, categories, groups and landings.
 * For the product lists, the query parameters become one ProductQuery, findProducts picks the
 * products, and listAnswer cuts out a page and writes it for the caller. The filters offered are
 * worked out from the whole result and not from the page. Coupons and past purchases are looked up
 * for the calling member, so the same address can answer differently for each caller.
 */
import type { Hono } from "hono";
import type { BackendContext } from "../../context.ts";
import { drawingUrl } from "../../pictures.ts";
import { purchasesOf } from "../../world/orders.ts";
import {
  brandName,
  bundleById,
  categoryById,
  findProducts,
  isSoldOut,
  MOST_PURCHASED,
  type ProductQuery,
  productByCode,
  productById,
  SWITCH_FILTERS,
  similarProducts,
  suggestSearches,
} from "../../world/shop.ts";
import { type ShopCategory, type ShopGroup, type ShopProduct, shopCatalogue, type Text } from "../../world/shopData.ts";
import { storeCouponsOf } from "../../world/storeCoupons.ts";
import { type Language, productWriter } from "./productAnswer.ts";
import { need, notFound, queryOf, type StoreContext, type StoreEnv } from "./protocol.ts";

const PAGE = 20;
const CAROUSEL_PAGE = 10;

/**
 * The yes-or-no filters, in the order in which they are offered. Each id must also be a key of
 * SWITCH_FILTERS, and each group must be one of the names listed in filterAnswer, or the switch
 * never shows up.
 */
const SWITCHES: { group: string; id: string; name: Text }[] = [
  { group: "group.offer", id: "filter.offer", name: { es: "En oferta", ca: "En oferta" } },
  { group: "group.offer", id: "filter.offerDeferred", name: { es: "Riviro Deduv", ca: "Riviro Deduv" } },
  { group: "group.other", id: "filter.novelty", name: { es: "Novedades", ca: "Novetats" } },
  { group: "group.other", id: "filter.eco", name: { es: "Ecológico", ca: "Ecològic" } },
  { group: "group.other", id: "filter.ownBrand", name: { es: "Nuestras marcas", ca: "Les nostres marques" } },
];

/**
 * Decodes again and again until no escape is left, since a text may arrive encoded more than once:
 * "A%252CB" becomes "A%2CB" and then "A,B". A "%" without two hexadecimal digits after it, as in
 * "0% azúcar", is left as it is.
 */
function decodeWhole(text: string): string {
  if (!/%[0-9a-f]{2}/i.test(text)) return text;
  try {
    return decodeWhole(decodeURIComponent(text));
  } catch {
    // Malformed escapes such as "%ff" make decodeURIComponent throw. The text then stays as far
    // decoded as it was.
    return text;
  }
}

/** Reads "type:value,value;type:value". A landing's own filters may follow after a ",". */
export function readFilters(text: string) {
  // The capturing group keeps the types among the pieces: "filter.brand:A,filter.ownBrand:true"
  // gives "", "filter.brand", "A", "filter.ownBrand", "true". A comma therefore starts a new
  // filter only if a type and ":" follow it, and otherwise separates values.
  const pieces = decodeWhole(text).split(/(?:^|[;,])([\w.]+):/);
  const filters = new Map<string, string[]>();
  // Types stand at the odd places, each followed by its values. Text before the first type is
  // ignored, empty values are dropped, and a type that comes twice keeps its last values.
  for (let place = 1; place < pieces.length; place += 2)
    filters.set(pieces[place], pieces[place + 1].split(/[;,]/).filter(Boolean));
  return filters;
}

/**
 * An absent parameter stays undefined, so it is told apart from a list of numbers.
 */
const numbersOf = (text: string | undefined) => text?.split(",").map(Number);
const codesOf = (text: string | undefined) => text?.toLowerCase().split(",");

export function catalogueRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  // The fallback counts only when the parameter is absent. Values such as "-1", "1.5" or "x" are
  // refused instead of being replaced by it.
  const numberOf = (c: StoreContext, name: string, missing: number) => {
    const value = Number(queryOf(c, name) ?? missing);
    need(Number.isInteger(value) && value >= 0, `${name} must be a whole number`);
    return value;
  };

  /** The codes of the products to which a coupon of the member applies. Undefined for the shop's own promotions. */
  const codesOfPromotion = (c: StoreContext, promotionId: number) => {
    const { member } = c.get("caller");
    const coupon = member && storeCouponsOf(ctx.world, member).find((own) => own.promotionId === promotionId);
    return coupon?.products.map(({ code }) => code);
  };

  // Gathers every way of choosing products into one query. Search text in "q" wins over a "q"
  // inside the filters, whose values are joined with spaces.
  const queryFrom = (c: StoreContext): ProductQuery => {
    const filters = readFilters(queryOf(c, "filters") ?? "");
    const promotionId = queryOf(c, "promotionId");
    // A promotionId may belong to a coupon of the member or to the shop. For a coupon, its product
    // codes take the place of productCodes and promotionId is left out of the query. Otherwise the
    // number itself is passed on.
    const ofCoupon = promotionId && codesOfPromotion(c, Number(promotionId));
    const { member, language } = c.get("caller");
    const ean = queryOf(c, "ean");
    return {
      text: queryOf(c, "q") ?? filters.get("q")?.join(" "),
      categories: codesOf(queryOf(c, "categories")),
      groups: codesOf(queryOf(c, "groups")),
      ids: numbersOf(queryOf(c, "productIds")),
      codes: ofCoupon || queryOf(c, "productCodes")?.split(","),
      ean: ean === undefined ? undefined : Number(ean),
      promotionId: promotionId && !ofCoupon ? Number(promotionId) : undefined,
      marketingCode: queryOf(c, "promotionCodeClient"),
      purchases:
        queryOf(c, "purchasedProducts") === "true" ? purchasesOf(ctx.world.orders, member?.id ?? 0) : undefined,
      filters,
      order: Number(queryOf(c, "orderById") ?? MOST_PURCHASED),
      language,
    };
  };

  // Takes the whole result, since totalCount and hasMore are counted from it. With 45 products,
  // offset 40 and limit 20, the page holds 5 and hasMore is false because 40 + 5 is not below 45.
  const listAnswer = (c: StoreContext, products: ShopProduct[], limit: number) => {
    const offset = numberOf(c, "offset", 0);
    const page = products.slice(offset, offset + limit);
    return {
      products: page.map(productWriter(ctx, c)),
      totalCount: products.length,
      hasMore: offset + page.length < products.length,
    };
  };

  app.get("/V1.0/catalog/product", (c) => {
    const products = findProducts(queryFrom(c));
    // Whoever asks for given codes gets all of them at once: the limit becomes the length of the
    // result and the "limit" parameter is not read.
    const isByCode = queryOf(c, "productCodes") || queryOf(c, "ean");
    const filters = queryOf(c, "showFilter") === "true" ? filterAnswer(products, c.get("caller").language) : undefined;
    return c.json({ ...listAnswer(c, products, isByCode ? products.length : numberOf(c, "limit", PAGE)), filters });
  });

  app.get("/V1.0/catalog/searcher/products", (c) => {
    const query = queryFrom(c);
    // Checked on the finished query, so a "q" that came within the filters is enough.
    need(query.text, "q must not be empty");
    const products = findProducts(query);
    const filters = queryOf(c, "showFilter") === "true" ? filterAnswer(products, c.get("caller").language) : undefined;
    return c.json({ catalog: { ...listAnswer(c, products, numberOf(c, "limit", PAGE)), filters } });
  });

  app.get("/V2.0/catalog/product/filter", (c) =>
    c.json(filterAnswer(findProducts(queryFrom(c)), c.get("caller").language)),
  );

  app.get("/V1.0/catalog/product/bundle", (c) => {
    const promotionId = Number(queryOf(c, "promotionId"));
    // The shop's own bundles go first, and only then the member's coupons. With neither, the
    // answer is a 404.
    const codes = bundleById(promotionId)?.products ?? codesOfPromotion(c, promotionId);
    if (!codes) throw notFound("bundle of that id");
    const write = productWriter(ctx, c);
    // Codes without a product vanish here, because flatMap flattens the empty list.
    const products = codes.flatMap((code) => productByCode(code) ?? []);
    return c.json({ groups: products.map((product) => ({ products: [{ product: write(product) }] })) });
  });

  app.get("/V1.0/catalog/product/tag", (c) => {
    const names = suggestSearches(queryOf(c, "q") ?? "", c.get("caller").language, numberOf(c, "limit", 10));
    return c.json(names.map((name) => ({ tag: name, query: name })));
  });

  // Must stay below the "bundle" and "tag" routes. Hono runs handlers in the order of
  // registration, so ":id" would otherwise catch those words.
  app.get("/V1.0/catalog/product/:id", (c) => {
    const product = productById(Number(c.req.param("id")));
    if (!product || isSoldOut(product)) throw notFound("product of that id");
    return c.json(productWriter(ctx, c)(product));
  });

  app.get("/V1.0/carousel/state/VALIDAR_TUS_MAS_COMPRADOS", (c) => {
    const purchases = purchasesOf(ctx.world.orders, c.get("caller").member?.id ?? 0);
    // Callers without purchases, guests included, get an object without "products".
    if (!purchases.size) return c.json({});
    const products = findProducts({ purchases, order: MOST_PURCHASED }).slice(0, CAROUSEL_PAGE);
    return c.json({ products: products.map(productWriter(ctx, c)) });
  });

  for (const state of ["PRODUCT_DETAIL_RIGHT", "PRODUCT_SUBSTITUTION"])
    app.get(`/V1.0/carousel/state/${state}`, (c) => {
      const product = productByCode(queryOf(c, "productCode") ?? "");
      if (!product) throw notFound("product of that code");
      const { zoneId } = c.get("caller");
      // Filtered before paging, so that totalCount and hasMore leave out what is not delivered to
      // the caller's zone.
      const others = similarProducts(product).filter(({ notDeliveredTo }) => !notDeliveredTo?.includes(zoneId));
      return c.json(listAnswer(c, others, CAROUSEL_PAGE));
    });

  // Calls itself for the children with the level raised by one: top categories have level 1, their
  // children 2. A category without children has no "subcategories" in the JSON, as undefined
  // fields are dropped.
  const categoryAnswer = (category: ShopCategory, language: Language, level = 1): object => ({
    id: category.id,
    nombre: category[language],
    title: category[language],
    h2: category[language],
    iconUrl: category.icon && drawingUrl(ctx, category.icon),
    type: 0,
    level,
    url: `/${language}/c/${category.id}`,
    subcategories: category.children?.map((child) => categoryAnswer(child, language, level + 1)),
  });

  // Registered before the ":id" route below, which would otherwise take "menu" for an id.
  app.get("/V1.0/shopping/category/menu", (c) =>
    c.json(shopCatalogue.categories.map((category) => categoryAnswer(category, c.get("caller").language))),
  );

  app.get("/V1.0/shopping/category/:id", (c) => {
    const category = categoryById(Number(c.req.param("id")));
    if (!category) throw notFound("category of that id");
    return c.json(categoryAnswer(category, c.get("caller").language));
  });

  const groupAnswer = (group: ShopGroup, language: Language): object => ({
    code: group.code,
    name: group[language],
    url: `/${language}/g/${group.code}`,
    subgroups: group.subgroups?.map((child) => groupAnswer(child, language)),
  });

  app.get("/V1.0/catalog/group", (c) =>
    c.json(shopCatalogue.groups.map((group) => groupAnswer(group, c.get("caller").language))),
  );

  app.get("/V1.0/landing/:code", (c) => {
    const code = c.req.param("code").toLowerCase();
    // Both sides are in lower case, so the case of the code in the path does not matter.
    const landing = shopCatalogue.landings.find((one) => one.code.toLowerCase() === code);
    if (!landing) throw notFound("landing of that code");
    const attributes = [
      { key: "landing.grid.filters.search", value: landing.filters },
      { key: "landing.grid.group.default", value: landing.group },
    ];
    // A landing may lack filters or a group, and its attribute is then left out. The place of an
    // attribute in the list is thus not fixed, but its key is.
    return c.json({
      code: landing.code,
      name: landing[c.get("caller").language],
      attributes: attributes.filter(({ value }) => value),
    });
  });

  app.get("/V1.0/searcher/attributes", (c) => {
    const searches = shopCatalogue.searches.map(({ es }) => es);
    return c.json([
      { attribute: "fixedPlaceholderMobile", values: ["Buscar"] },
      { attribute: "dinamicPlaceholderMobile", values: searches.slice(0, 6) },
      { attribute: "initialTitle", values: ["Lo más buscado"] },
      { attribute: "initialSearch", values: searches },
    ]);
  });
}

/** The filters that fit at least one of these products. */
function filterAnswer(products: ShopProduct[], language: Language) {
  // Each brand comes once, products without a brand add none, and a brand without a known name is
  // shown by its id.
  const brands = [...new Set(products.map(({ brand }) => brand))].flatMap((id) =>
    id ? [{ id, name: brandName(id) ?? id }] : [],
  );
  // A switch is offered only if at least one product passes it, so choosing it alone never empties
  // this result.
  const switches = SWITCHES.filter(({ id }) => products.some(SWITCH_FILTERS[id]));
  const groups = ["group.offer", "group.other"].map((groupName) => ({
    groupName,
    filters: switches
      .filter(({ group }) => group === groupName)
      .map(({ id, name }) => ({ id, type: "boolean", values: [{ id: "true", name: name[language] }] })),
  }));
  // The sort changes the brands in place and follows Spanish alphabetical order for every
  // language.
  const byName = brands.sort((a, b) => a.name.localeCompare(b.name, "es"));
  const ofBrands = { groupName: "group.brand", filters: [{ id: "filter.brand", type: "list", values: byName }] };
  // Groups without filters are left out, and the brands come last.
  return [...groups.filter(({ filters }) => filters.length), ...(brands.length ? [ofBrands] : [])];
}
