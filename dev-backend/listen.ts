import type { AddressInfo } from "node:net";
import { type Http2Bindings, type HttpBindings, serve } from "@hono/node-server";
import type { Backend } from "./createBackend.ts";

/** Opens the services on a port, or on any free one. Rejects when the port is taken. */
export function listen(backend: Backend, port = 0) {
  return new Promise<{ port: number; close: () => void }>((resolve, reject) => {
    const server = serve({
      port,
      fetch: (request: Request, { incoming }: HttpBindings | Http2Bindings) =>
        backend.fetch(request).catch(() => {
          // A test has asked for a broken connection, or the services were reset meanwhile.
          incoming.socket.destroy();
          return new Response();
        }),
    });
    server.once("error", reject);
    server.once("listening", () => {
      resolve({ port: (server.address() as AddressInfo).port, close: () => server.close() });
    });
  });
}
