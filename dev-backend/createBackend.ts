/*
 * Builds one Hono app that mounts every service under its name and puts shared steps in front of
 * them. A call passes the cross-origin headers, is logged, and then meets a requested failure or
 * goes on to its service. The services share `ctx`, whose `world` a reset replaces, while the log
 * and the list of failures stay the same arrays and are only emptied. The returned `backend`
 * controls all this from tests, and `devRoutes` offers part of it over HTTP.
 */
import { AsyncLocalStorage } from "node:async_hooks";
import { type Context, Hono } from "hono";
import { cors } from "hono/cors";
import { type Call, ConnectionBroken, callMatcher, type Failure, pathBehindBase } from "./calls.ts";
import type { BackendContext } from "./context.ts";
import { devRoutes } from "./devRoutes.ts";
import { memberDirectory } from "./members.ts";
import { pageRoutes } from "./pages/page.ts";
import { pictureRoutes } from "./pictures.ts";
import { contentService } from "./services/content.ts";
import { favouritesService } from "./services/favourites.ts";
import { identityService } from "./services/identity.ts";
import { memberV1Service } from "./services/member-v1.ts";
import { memberV2Service } from "./services/member-v2.ts";
import { outsideService } from "./services/outside.ts";
import { panelService } from "./services/panel.ts";
import { paymentService } from "./services/payment.ts";
import { queueService } from "./services/queue.ts";
import { receiptsService } from "./services/receipts.ts";
import { remoteConfigService } from "./services/remote-config.ts";
import { shopsService } from "./services/shops.ts";
import { errorBody as storeErrorBody } from "./services/store/protocol.ts";
import { storeService } from "./services/store.ts";
import { createWorld } from "./world/createWorld.ts";
import type { RemoteConfigValues } from "./world/remoteConfig.ts";

/**
 * Each key is the first part of the service's address. The same name appears as `service` in the
 * call log and selects the form of the error body.
 */
const SERVICES = {
  "member-v1": memberV1Service,
  "member-v2": memberV2Service,
  favourites: favouritesService,
  identity: identityService,
  "remote-config": remoteConfigService,
  shops: shopsService,
  panel: panelService,
  queue: queueService,
  receipts: receiptsService,
  outside: outsideService,
  store: storeService,
  payment: paymentService,
  content: contentService,
};

export type Backend = ReturnType<typeof createBackend>;

/** All services of the chain behind one `fetch`. */
export function createBackend({ baseUrl = "http://localhost:8090" } = {}) {
  /** A phone and a browser may use different addresses for this machine at the same time. */
  const addressOfCaller = new AsyncLocalStorage<string>();
  // The cast is needed because `members` is still absent: the directory takes the context itself
  // and can only be added afterwards.
  const ctx = {
    get baseUrl() {
      return addressOfCaller.getStore() ?? baseUrl;
    },
    world: createWorld(),
  } as BackendContext;
  ctx.members = memberDirectory(ctx);

  // Handed out by reference to `backend` and `devRoutes`, so it must never be replaced by a new
  // array.
  const calls: Call[] = [];
  const failures: {
    isMeant: ReturnType<typeof callMatcher>;
    braces: number;
    failure: Failure;
    left: number;
    wait?: () => Promise<void>;
  }[] = [];

  const app = new Hono();

  const backend = {
    fetch: async (input: Request | URL | string, init?: RequestInit) =>
      app.fetch(input instanceof Request && !init ? input : new Request(input, init)),
    get world() {
      return ctx.world;
    },
    /** Calls received since the start or the last reset. */
    calls,
    callsTo: (call: string) => calls.filter(callMatcher(call)),
    /** Lets the next calls such as "GET /V2.0/shopping/cart" fail or wait. */
    failNext(call: string, failure: Failure, wait?: () => Promise<void>) {
      // `braces` is one more than the number of placeholders: 1 for "GET /V1.0/user/cards" and 2
      // for "GET /V1.0/user/{id}". Only the order of these numbers matters.
      failures.push({
        isMeant: callMatcher(call),
        braces: call.split("{").length,
        failure,
        left: failure.times ?? 1,
        wait,
      });
    },
    /**
     * Holds the next such call back. `hasCome` resolves when it has arrived. `letGo` lets it be answered; in unit tests
     * it resolves when the caller has the answer.
     */
    holdNext(call: string, failure: Failure = {}) {
      let end = () => {};
      const hasEnded = new Promise<void>((resolve) => {
        end = resolve;
      });
      // A promise runs its function at once, so the failure is already registered when `holdNext`
      // returns.
      const hasCome = new Promise<void>((resolve) => {
        backend.failNext(call, failure, () => {
          resolve();
          return hasEnded;
        });
      });
      // `setImmediate` comes after the promise steps that `end` sets off, which gives the held
      // call time to finish.
      const letGo = () => {
        end();
        return new Promise<void>((resolve) => setImmediate(resolve));
      };
      return { hasCome, letGo };
    },
    setRemoteConfig(values: RemoteConfigValues) {
      // Merges into the current values: fields that are not named keep theirs. The result is the
      // whole configuration.
      return Object.assign(ctx.world.remoteConfig, values);
    },
    /** Resets the world to its first state, and forgets all calls and requested failures. */
    reset() {
      // Only the property changes. Services hold on to `ctx` and so find the new world at their
      // next call.
      ctx.world = createWorld();
      calls.length = 0;
      failures.length = 0;
    },
  };

  // Stands first so that it answers a browser's preflight requests itself. They neither appear in
  // the log nor use up a failure.
  app.use(
    cors({
      origin: "*",
      allowMethods: ["GET", "POST", "PUT", "PATCH", "DELETE"],
      allowHeaders: [
        "Authorization",
        "Content-Type",
        "Accept",
        "User-Agent",
        "X-TOL-LOCALE",
        "X-TOL-USERID",
        "X-TOL-ZONE",
        "X-TOL-CURRENCY",
        "X-TOL-APP",
      ],
      maxAge: 86400,
    }),
  );

  // Pages, pictures and the controls are registered before the step that logs calls, so what they
  // answer is not logged and cannot be made to fail.
  app.route("/pages", pageRoutes());
  app.route("/pictures", pictureRoutes());

  app.route("/dev", devRoutes(backend));

  app.use("/:service/*", async (c, next) => {
    // Taken before the first `await`, as a reset can happen during any of them.
    const { world } = ctx;
    /** What was still on its way at a reset must not change the new world. */
    const needSameWorld = () => {
      if (ctx.world !== world) throw new ConnectionBroken("The services have been reset");
    };
    const url = new URL(c.req.url);
    const call: Call = {
      service: c.req.param("service"),
      method: c.req.method,
      path: pathBehindBase(url.pathname),
      status: 0,
      query: url.searchParams,
      headers: c.req.raw.headers,
      body: c.req.method === "GET" ? "" : await c.req.text(),
    };
    // Reading the body takes time. A call from before a reset must not get into the emptied log.
    needSameWorld();
    // Logged before it is answered, so a call that is still running, or whose connection breaks
    // before an answer, shows status 0.
    calls.push(call);

    // The most exact pattern wins: a failure for "/V1.0/user/cards" goes before one for
    // "/V1.0/user/{id}". Among equals the one requested first is used, as the sort is stable.
    const ordered = failures
      .filter(({ isMeant, left }) => left > 0 && isMeant(call))
      .sort((a, b) => a.braces - b.braces)[0];
    const answer = async () => {
      needSameWorld();
      // Everything that the service does in this call, even after an `await`, sees the caller's
      // origin as `ctx.baseUrl`.
      await addressOfCaller.run(url.origin, next);
      call.status = c.res.status;
    };
    if (!ordered) return answer();
    // Counted down before anything is awaited, so that two calls at the same time cannot both use
    // the last one.
    ordered.left -= 1;
    const { status, body, errorType, delayMs, isWorkDone } = ordered.failure;
    // The order matters: the work is done first, then come the delay and the hold, and only then
    // is the answer lost or replaced.
    if (isWorkDone) await answer();
    if (delayMs) await new Promise((done) => setTimeout(done, delayMs));
    await ordered.wait?.();
    if (status === 0) throw new ConnectionBroken("Network request failed");
    // Replaces the service's answer, if there was one, in the response and in the log alike.
    if (status) {
      call.status = status;
      c.res = Response.json(body ?? errorBody(call.service, status, { errorType }), { status });
    } else if (!isWorkDone) await answer();
  });

  // Mounted after the step above, which therefore runs before every service.
  for (const [name, service] of Object.entries(SERVICES)) app.route(`/${name}`, service(ctx) as Hono);

  /**
   * Answers unknown paths and errors that a service has not caught, in that service's own form and without revealing
   * where the code failed.
   */
  const refuse = (c: Context, status: 400 | 404 | 500, message: string) =>
    c.json(errorBody(c.req.path.split("/")[1], status, { message }), status);
  app.notFound((c) => refuse(c, 404, `Nothing lives at ${c.req.path}`));
  app.onError((error, c) => {
    // Thrown on instead of answered, so that the caller's `fetch` rejects as it does without a
    // network.
    if (error instanceof ConnectionBroken) throw error;
    // `JSON.parse` throws this error for a broken body, so it counts as the caller's mistake.
    if (error instanceof SyntaxError) return refuse(c, 400, error.message);
    console.error(error);
    return refuse(c, 500, "The service failed");
  });

  return backend;
}

/** The error body of each service. */
function errorBody(service: string, status: number, { message, errorType }: { message?: string; errorType?: string }) {
  // The store gets no substitute text, whereas the others fall back on one such as "Error 503".
  if (service === "store") return storeErrorBody(status, { message, errorType });
  const told = { message: message ?? `Error ${status}` };
  return service === "member-v1" || service === "favourites" ? { success: false, ...told } : told;
}
