import { Hono } from "hono";
import type { BackendContext } from "../context.ts";
import type { RemoteConfigValues } from "../world/remoteConfig.ts";

/** The settings as the app reads them, with the addresses at which the login page ends. */
export const remoteConfigValues = ({ baseUrl, world }: BackendContext): RemoteConfigValues => ({
  iam_redirect_uri: `${baseUrl}/identity/app/entered`,
  iam_abort_uri: `${baseUrl}/identity/app/left`,
  ...world.remoteConfig,
});

export function remoteConfigService(ctx: BackendContext) {
  const app = new Hono();
  app.get("/values", (c) => c.json(remoteConfigValues(ctx)));
  return app;
}
