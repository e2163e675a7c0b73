import { Hono } from "hono";
import type { BackendContext } from "../context.ts";
import { pictureUrl } from "../pictures.ts";
import { monthFromNow } from "../world/days.ts";
import {
  choose,
  type FavouriteAccount,
  MOST_FAVOURITES,
  periodOfSales,
  sectionOf,
  sections,
  selectableProducts,
} from "../world/favourites.ts";

/** The favourites service, which serves the older generation of the member service. */
export function favouritesService(ctx: BackendContext) {
  const app = new Hono<{ Variables: { account: FavouriteAccount } }>().basePath("/app");

  app.use(async (c, next) => {
    const member = ctx.members.byToken("daily", c.req.query("token"));
    if (!member) return c.json({ success: false, message: "El token ha caducado" }, 401);
    c.set("account", ctx.world.favourites[member.id]);
    await next();
  });

  app.get("/permissions", (c) => {
    const next = periodOfSales(monthFromNow(2));
    const previous = periodOfSales(monthFromNow(1));
    const sale = ({ salesFrom, salesTo, name }: typeof next) => ({
      start: salesFrom,
      end: salesTo,
      literal: name.es,
      literal_va: name.ca,
    });
    return c.json({
      success: true,
      data: {
        id: next.id,
        editable: true,
        current_favourites: c.get("account").chosen.size,
        max_favourites: MOST_FAVOURITES,
        edit_period: { start: next.selectionFrom, end: next.selectionTo },
        sale_period: sale(next),
        previous_sale_period: sale(previous),
      },
    });
  });

  app.get("/category/index", (c) => {
    const data = sections.map(({ id, es, ca }) => ({ codigo_seccion: id, descripcion: es, descripcion_va: ca }));
    return c.json({ success: true, data });
  });

  app.get("/product/index", (c) => {
    const { onlyFavourites, previousPeriod } = c.req.query();
    const account = c.get("account");
    const chosen = previousPeriod === "1" ? account.chosenBefore : account.chosen;
    const products = selectableProducts.filter(({ id }) => onlyFavourites !== "1" || chosen.has(id));
    return c.json({
      success: true,
      data: products.map((product) => ({
        id: product.id,
        codigo_articulo: product.code,
        descripcion_es: product.es,
        descripcion_va: product.ca,
        image_url: pictureUrl(ctx, product.pictures[0]),
        is_favourite: chosen.has(product.id),
        codigo_seccion: sectionOf(product),
      })),
    });
  });

  app.put("/product/:id/addToFavourites", (c) => {
    const result = choose(c.get("account"), c.req.param("id"));
    if (result === "full") return c.json({ success: false, message: "Máximo de favoritos alcanzado" }, 422);
    if (result === "unknown") return c.json({ success: false, message: "Artículo desconocido" }, 404);
    return c.json({ success: true });
  });
  app.put("/product/:id/removeFromFavourites", (c) =>
    c.json({ success: c.get("account").chosen.delete(Number(c.req.param("id"))) }),
  );

  return app;
}
