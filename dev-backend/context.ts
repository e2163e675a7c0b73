/**
 * What the services share, and how a service is written.
 *
 * A service is one function in `services/<name>.ts` that takes the context and returns a Hono app. It is mounted under
 * `/<name>`, so its routes begin with the path that follows the service's base address:
 *
 *     export function storeService(ctx: BackendContext) {
 *       const app = new Hono();
 *       app.get("/api/rest/V1.0/user/:id", (c) => c.json(storeUser(ctx.members.byId(c.req.param("id")))));
 *       return app;
 *     }
 *
 * State lives in `world/`, one file a subject with plain typed objects and a `create…()` that `createWorld.ts` calls.
 * A reset replaces `ctx.world` as a whole: read it anew in every handler, keep nothing of it outside.
 * Cross-origin headers, the call log, requested failures and the `/dev/` controls stand in front of all services;
 * unknown paths and errors that a service does not catch are answered behind them, in the service's own form.
 * Dates come from `world/days.ts` and count from today; the machine's time zone is that of the shops.
 * Pictures: `pictureUrl(ctx, key, size)` of `pictures.ts` for the keys in `data/pictures/`.
 * Web pages: `page()` and `returnPage()` of `pages/page.ts`.
 */
import type { MemberDirectory } from "./members.ts";
import type { World } from "./world/createWorld.ts";

export type BackendContext = {
  /** The address under which the current caller reaches this server, without "/" at the end. */
  baseUrl: string;
  world: World;
  /** Finds the member to whom a token, a login or an id belongs. */
  members: MemberDirectory;
};
