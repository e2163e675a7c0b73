import { type Context, Hono } from "hono";
import type { BackendContext } from "../context.ts";
import { createToken } from "../members.ts";
import { pictureUrl } from "../pictures.ts";
import { readBody } from "./readBody.ts";

/** The notification panel: notifications and usage statistics. A visitor's member code is empty. */
export function panelService(ctx: BackendContext) {
  const app = new Hono().basePath("/api/customers");
  const refuse = (c: Context, status: 400 | 401 | 403 | 404, message: string) => c.json({ message }, status);
  const OF_CUSTOMER = "/:code{[^/]*}";

  app.post("/list_notifications", async (c) => {
    const { system = "", language = "", codsocio } = await readBody<Record<string, string>>(c);
    if (!["android", "ios"].includes(system) || !["es", "ca"].includes(language) || codsocio === undefined)
      return refuse(c, 400, "system, language and codsocio are needed");
    const texts = language as "es" | "ca";
    const notifications = (ctx.world.notifications[codsocio] ?? []).map((notification) => ({
      id: notification.id,
      read: notification.isRead,
      title: notification.title[texts],
      message: notification.message[texts],
      image: notification.picture && pictureUrl(ctx, notification.picture),
      sentDate: notification.sentAt,
      type: notification.type,
      element_id: notification.target,
    }));
    return c.json({ notifications });
  });

  app.get(`${OF_CUSTOMER}/notification_read/:id`, (c) => {
    const list = ctx.world.notifications[c.req.param("code")] ?? [];
    const notification = list.find(({ id }) => String(id) === c.req.param("id"));
    if (!notification) return refuse(c, 404, "Unknown notification");
    notification.isRead = true;
    return c.json({});
  });

  app.post(`${OF_CUSTOMER}/new_customer`, async (c) => {
    const { token } = await readBody<{ token?: string }>(c);
    if (!token) return refuse(c, 400, "The device id is missing");
    const member = ctx.world.members.find(({ code }) => code === c.req.param("code"));
    if (member?.isDeviceBlocked) return refuse(c, 403, "The device is blocked");
    return c.json({ token: createToken("panel", member?.id ?? 0, 30 * 24 * 3600) });
  });

  app.post(`${OF_CUSTOMER}/screen_time`, async (c) => {
    const { screen, elapsed_time, token } = await readBody<Record<string, unknown>>(c);
    if (!ctx.members.isGood("panel", String(token))) return refuse(c, 401, "The device is not registered");
    if (!screen || typeof elapsed_time !== "number") return refuse(c, 400, "screen and elapsed_time are needed");
    return c.json({});
  });

  return app;
}
