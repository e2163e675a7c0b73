import { Hono } from "hono";
import type { BackendContext } from "../context.ts";
import { shopStores } from "../world/shopData.ts";
import { counterOf } from "../world/turns.ts";

/** The queue service of the counters. Its arguments are one path segment, joined by "|". */
export function queueService(ctx: BackendContext) {
  const app = new Hono();
  /** Stores are identified by their code with four digits. */
  const storeOf = (code: string) => shopStores.find(({ id }) => id.padStart(4, "0") === code);

  app.get("/GetCategoriesByBranch/:fields", (c) => {
    const [shop, language] = c.req.param("fields").split("|");
    const store = storeOf(shop);
    if (!store?.counters.length) return c.json({ resp_status: 0 });
    return c.json({
      resp_status: 1,
      Category: store.counters.map((id) => ({
        CategoryID: id,
        TicketCount: ctx.world.turns.waiting(store.id, id),
        CategoryTitle: counterOf(id)[language === "ca_ES" ? "ca" : "es"],
      })),
    });
  });

  app.get("/TicketInfo/:device", (c) =>
    c.json({
      resp_status: 1,
      ticket_info: ctx.world.turns.of(c.req.param("device")).map(({ storeId, counter, name, calledName }) => ({
        BranchId: storeId.padStart(4, "0"),
        CategoryId: counter,
        YourTicket: name,
        LastTicketCall: calledName,
      })),
    }),
  );

  app.get("/IssueTicket/:fields", (c) => {
    const [shop, counter, , device] = c.req.param("fields").split("|");
    const store = storeOf(shop);
    if (!device || !store?.counters.includes(counter)) return c.json({ resp_status: 0 });
    return c.json({ resp_status: 1, ticket_info: { ticket_in_wait: ctx.world.turns.take(device, store.id, counter) } });
  });

  app.get("/CancelTicket/:fields", (c) => {
    const [device, ticket] = c.req.param("fields").split("|");
    return c.json({ resp_status: ctx.world.turns.cancel(device, ticket) ? "1" : "0" });
  });

  return app;
}
