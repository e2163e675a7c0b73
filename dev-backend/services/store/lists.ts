/*
 * Keeps two kinds of lists for each member: any number of named shopping lists made of products,
 * and one quick list of free texts. Handlers find a list through listOfPath or quickListOf, which
 * look only among the caller's own, and then change the stored object directly. Products sent by
 * the client pass through lineFrom before they are stored. Lists and quick-list entries draw their
 * ids from one shared counter.
 */
import type { Hono } from "hono";
import type { BackendContext } from "../../context.ts";
import type { ListLine, ShoppingList } from "../../world/lists.ts";
import { departmentOf, productById } from "../../world/shop.ts";
import type { ShopProduct } from "../../world/shopData.ts";
import { readBody } from "../readBody.ts";
import { productWriter } from "./productAnswer.ts";
import {
  isQuantity,
  listOf,
  memberOf,
  need,
  notFound,
  type StoreContext,
  type StoreEnv,
  StoreRefusal,
} from "./protocol.ts";

const LONGEST_NAME = 50;

const listAnswer = ({ id, name, remarks, createdAt, lines }: ShoppingList) => ({
  id,
  name,
  creationDate: createdAt,
  remarks,
  products: lines.map(({ productId }) => productId),
});

/**
 * Turns what the client sent into a line with just these four fields, so anything else in the body
 * is dropped. A missing id becomes 0 and has to pass the product check like any other.
 */
function lineFrom({
  id = 0,
  quantity,
  remarks = "",
  trackingFields = {},
}: Partial<ListLine & { id: number }>): ListLine {
  need(productById(id), `There is no product ${id}`);
  need(isQuantity(quantity), "quantity must be a number above 0 with two decimals at most");
  return { productId: id, quantity, remarks, trackingFields };
}

/** A list holds a product only once. The newer line replaces the older one. */
const addLines = (list: ShoppingList, added: ListLine[]) => {
  // Tells which of the present lines stay. Replaced products move to the end: adding A to the list
  // A, B gives B, A.
  const isNew = ({ productId }: ListLine) => !added.some((line) => line.productId === productId);
  list.lines = [...list.lines.filter(isNew), ...added];
};

export function listRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  const path = "/V1.0/shoppinglist";
  const listsOf = (c: StoreContext) => {
    const { id } = memberOf(c);
    return ctx.world.lists.lists.filter(({ memberId }) => memberId === id);
  };
  // Searches only the member's lists, so the id of somebody else's list ends in the same 404 as an
  // unknown one.
  const listOfPath = (c: StoreContext) => {
    const list = listsOf(c).find(({ id }) => String(id) === c.req.param("listId"));
    if (!list) throw notFound("list of that id");
    return list;
  };
  // Returns the name once it is known to be a text of at most 50 characters that no other list of
  // this member has. When renaming, "own" is the list itself, so that keeping its name is not a
  // clash.
  const checkName = (c: StoreContext, name: unknown, own?: ShoppingList) => {
    need(typeof name === "string", "name must be a text");
    if (name.length > LONGEST_NAME) throw new StoreRefusal(400, "The name is too long", "41");
    const isTaken = listsOf(c).some((list) => list !== own && list.name === name);
    if (isTaken) throw new StoreRefusal(400, "There is a list of that name", "64");
    return name;
  };

  app.get(path, (c) => c.json(listsOf(c).map(listAnswer)));

  app.post(path, async (c) => {
    const {
      name,
      products = [],
      remarks = "",
    } = await readBody<{ name: string; products: object[]; remarks: string }>(c);
    const list: ShoppingList = {
      id: ctx.world.lists.nextId++,
      memberId: memberOf(c).id,
      name: checkName(c, name),
      remarks,
      createdAt: new Date().toISOString(),
      lines: [],
    };
    // Runs before the list is stored, so one refused product means that no list is created.
    addLines(list, products.map(lineFrom));
    // Newest lists come first.
    ctx.world.lists.lists.unshift(list);
    return c.json(listAnswer(list));
  });

  app.get(`${path}/:listId`, (c) => {
    const { id, name, lines } = listOfPath(c);
    const { language } = c.get("caller");
    const write = productWriter(ctx, c);
    const written = lines.map(({ productId, ...line }) => {
      // The cast relies on lineFrom, which lets no line in without a known product.
      const product = productById(productId) as ShopProduct;
      return { department: departmentOf(product), line: { ...line, product: write(product) } };
    });
    // Departments follow the order in which the lines first reach them. They are compared as
    // objects here and below, so departmentOf has to return the same object for the same
    // department.
    const departments = [...new Set(written.map(({ department }) => department))];
    return c.json({
      id,
      name,
      categories: departments.map((department) => ({
        id: department.id,
        name: department[language],
        products: written.filter((one) => one.department === department).map(({ line }) => line),
      })),
    });
  });

  app.put(`${path}/:listId`, async (c) => {
    const list = listOfPath(c);
    const { name, remarks = list.remarks } = await readBody<ShoppingList>(c);
    // The name is checked before anything is assigned, so a refusal leaves the list as it was.
    // Remarks that were not sent keep their old value.
    Object.assign(list, { name: checkName(c, name, list), remarks });
    return c.json(listAnswer(list));
  });

  app.delete(`${path}/:listId`, (c) => {
    const list = listOfPath(c);
    ctx.world.lists.lists = ctx.world.lists.lists.filter((other) => other !== list);
    return c.json({});
  });

  app.post(`${path}/:listId/products`, async (c) => {
    const list = listOfPath(c);
    addLines(list, (await listOf<ListLine>(c)).map(lineFrom));
    return c.json({});
  });

  // Looks for the list first and then for the line, so the 404 tells which of the two is missing.
  const lineOfPath = (c: StoreContext) => {
    const list = listOfPath(c);
    const line = list.lines.find(({ productId }) => String(productId) === c.req.param("productId"));
    if (!line) throw notFound("product of that id in the list");
    return { list, line };
  };

  app.put(`${path}/:listId/products/:productId`, async (c) => {
    const { line } = lineOfPath(c);
    // The id is set after the body is spread, so a line cannot be turned into another product. The
    // other fields are replaced as a whole: remarks that were not sent become empty. The line
    // keeps its place in the list.
    Object.assign(line, lineFrom({ ...(await readBody<ListLine>(c)), id: line.productId }));
    return c.json({});
  });

  app.delete(`${path}/:listId/products/:productId`, (c) => {
    const { list, line } = lineOfPath(c);
    list.lines = list.lines.filter((other) => other !== line);
    return c.json({});
  });
}

export function quickListRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  const path = "/V1.0/smart/list";

  app.get(`${path}/name/:name`, (c) => {
    const { quickLists } = ctx.world.lists;
    const { id } = memberOf(c);
    // This GET also writes: it creates the quick list on first use and renames it on later ones,
    // keeping its entries. Until it has been called, the other routes answer with a 404.
    quickLists[id] ??= { id: ctx.world.lists.nextId++, name: "", items: [] };
    quickLists[id].name = c.req.param("name");
    return c.json(answer(c));
  });

  const quickListOf = (c: StoreContext) => {
    const list = ctx.world.lists.quickLists[memberOf(c).id];
    // The route by name has no listId in its path, so the list's own id stands in and the
    // comparison holds.
    if (!list || (c.req.param("listId") ?? String(list.id)) !== String(list.id))
      throw notFound("quick list of that id");
    return list;
  };
  const answer = (c: StoreContext) => {
    const { id, name, items } = quickListOf(c);
    return { id, name, products: items };
  };
  const itemFrom = async (c: StoreContext) => {
    // An entry sent without "purchased" counts as not purchased, even when it updates one that
    // was.
    const { name, purchased = false } = await readBody<{ name: string; purchased: boolean }>(c);
    need(typeof name === "string", "name must be a text");
    return { name, purchased };
  };
  const placeOfItem = (c: StoreContext) => {
    const place = quickListOf(c).items.findIndex(({ id }) => String(id) === c.req.param("itemId"));
    if (place < 0) throw notFound("entry of that id in the quick list");
    return place;
  };

  app.post(`${path}/:listId/product`, async (c) => {
    quickListOf(c).items.push({ id: ctx.world.lists.nextId++, ...(await itemFrom(c)) });
    return c.json(answer(c));
  });

  app.put(`${path}/:listId/product/:itemId`, async (c) => {
    // itemFrom returns no id, so the entry keeps its own.
    Object.assign(quickListOf(c).items[placeOfItem(c)], await itemFrom(c));
    return c.json(answer(c));
  });

  app.delete(`${path}/:listId/product/:itemId`, (c) => {
    quickListOf(c).items.splice(placeOfItem(c), 1);
    return c.json({});
  });

  app.put(`${path}/:listId`, async (c) => {
    const { products } = await readBody<{ products: unknown[] }>(c);
    // Serves only to empty the list. A body with products in it is refused instead of replacing
    // the entries.
    need(Array.isArray(products) && !products.length, "products must be an empty list");
    quickListOf(c).items = [];
    return c.json(answer(c));
  });
}
