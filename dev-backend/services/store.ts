import { Hono } from "hono";
import type { BackendContext } from "../context.ts";
import { accountRoutes, loginRoutes } from "./store/account.ts";
import { addressRoutes } from "./store/addresses.ts";
import { cartRoutes } from "./store/cart.ts";
import { catalogueRoutes } from "./store/catalogue.ts";
import { checkoutRoutes } from "./store/checkout.ts";
import { storeConfig } from "./store/config.ts";
import { couponRoutes } from "./store/coupons.ts";
import { listRoutes, quickListRoutes } from "./store/lists.ts";
import { orderRoutes } from "./store/orders.ts";
import { errorBody, readCaller, type StoreEnv, StoreRefusal } from "./store/protocol.ts";
import { scheduleRoutes } from "./store/schedule.ts";

/** The online store. Its calls are under `/api/rest`, its public configuration beside them. */
export function storeService(ctx: BackendContext) {
  const app = new Hono<StoreEnv>();
  app.get("/config.json", (c) => c.json(storeConfig(ctx)));

  const rest = new Hono<StoreEnv>();
  loginRoutes(rest, ctx);
  rest.use(readCaller(ctx));
  const areas = [
    orderRoutes,
    couponRoutes,
    addressRoutes,
    scheduleRoutes,
    catalogueRoutes,
    cartRoutes,
    checkoutRoutes,
    listRoutes,
    quickListRoutes,
    accountRoutes,
  ];
  for (const addRoutes of areas) addRoutes(rest, ctx);
  app.route("/api/rest", rest);

  app.onError((error, c) => {
    if (error instanceof StoreRefusal) return c.json(errorBody(error.status, error), error.status);
    throw error;
  });
  return app;
}
