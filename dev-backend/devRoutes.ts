/*
 * Offers the backend's controls as HTTP routes, for callers outside its process. They work on the
 * same call log and world as the backend itself.
 */
import { Hono } from "hono";
import type { Call, Failure } from "./calls.ts";
import { readBody } from "./services/readBody.ts";
import type { RemoteConfigValues } from "./world/remoteConfig.ts";

/**
 * The functions are taken out of the object and called on their own, so they must not depend on
 * `this`.
 */
type Controls = {
  calls: Call[];
  failNext: (call: string, failure: Failure) => void;
  reset: () => void;
  setRemoteConfig: (values: RemoteConfigValues) => RemoteConfigValues;
};

/** The controls of the backend for tests and development, over HTTP. */
export function devRoutes({ calls, failNext, reset, setRemoteConfig }: Controls) {
  const app = new Hono();

  app.get("/calls", (c) => c.json(calls.map(({ method, path, status }) => ({ method, path, status }))));

  /** What the app has sent to services outside the chain. */
  app.get("/outside", (c) => {
    // Includes the bodies, unlike "/calls". A query field that occurs twice keeps only its last
    // value.
    const sent = calls.filter(({ service }) => service === "outside");
    return c.json(
      sent.map(({ method, path, query, body }) => ({ method, path, query: Object.fromEntries(query), body })),
    );
  });

  app.post("/reset", (c) => {
    reset();
    return c.json({});
  });

  app.post("/fail", async (c) => {
    // Whatever else the body holds becomes the failure:
    // `{"method":"GET","path":"/V2.0/shopping/cart","status":503}` makes the next "GET
    // /V2.0/shopping/cart" answer 503.
    const { method, path, ...failure } = await readBody<Failure & { method: string; path: string }>(c);
    if (typeof method !== "string" || typeof path !== "string")
      return c.json({ message: "method and path are needed" }, 400);
    failNext(`${method} ${path}`, failure);
    return c.json({});
  });

  app.put("/remote-config", async (c) => c.json(setRemoteConfig((await readBody(c)) as RemoteConfigValues)));

  return app;
}
