import type { Context } from "hono";
import { createMiddleware } from "hono/factory";
import type { BackendContext } from "../../context.ts";
import type { Member } from "../../world/members.ts";

/** The caller, as described by the headers of a call to the store. */
export type Caller = { member?: Member; language: "es" | "ca"; zoneId: number };
export type StoreEnv = { Variables: { caller: Caller } };
export type StoreContext = Context<StoreEnv>;

/** A refusal in the store's form. `errorType` is its own code; with status 403 it makes the app log in again. */
export class StoreRefusal extends Error {
  constructor(
    readonly status: 400 | 401 | 403 | 404 | 409,
    message: string,
    readonly errorType?: string,
    readonly references?: string[],
  ) {
    super(message);
  }
}

export const errorBody = (code: number, { message, errorType, references }: Partial<StoreRefusal> = {}) => ({
  meta: { code, errorType, message, errorMessages: references && { error: [{ references }] } },
});

/** Refuses a request that does not follow the protocol, and says why. */
export function need(isGiven: unknown, message: string): asserts isGiven {
  if (!isGiven) throw new StoreRefusal(400, message);
}

export const notFound = (what: string) => new StoreRefusal(404, `There is no ${what}`);

export const isQuantity = (value: unknown): value is number =>
  typeof value === "number" && value > 0 && Math.abs(value * 100 - Math.round(value * 100)) < 1e-6;

/** The JSON body, which must be a list. */
export async function listOf<T extends object>(c: StoreContext) {
  const body: unknown = await c.req.json();
  need(
    Array.isArray(body) && body.every((item) => typeof item === "object" && item),
    "The body must be a list of objects",
  );
  return body as Partial<T>[];
}

/** A value of the query. "undefined" and an empty value count as missing. */
export const queryOf = (c: StoreContext, name: string) => {
  const value = c.req.query(name);
  return value && value !== "undefined" ? value : undefined;
};

const TOKEN_SECONDS = 3600;

/** The store's bearer token. The app reads `tolId` from its middle part. */
export function createStoreToken({ id }: Member) {
  const payload = btoa(JSON.stringify({ tolId: id, endsAt: Date.now() + TOKEN_SECONDS * 1000 }));
  return { access_token: `tol.${payload}.${Math.random().toString(36).slice(2)}`, expires_in: TOKEN_SECONDS };
}

function memberOfToken(ctx: BackendContext, token: string) {
  try {
    const { tolId, endsAt } = JSON.parse(atob(token.split(".")[1]));
    return endsAt > Date.now() ? ctx.members.byId(tolId) : undefined;
  } catch {
    return undefined;
  }
}

const tokenRefused = () => new StoreRefusal(403, "The token is missing, unknown or at its end", "TOKEN");

/** Reads the caller from the headers. A call with a token must have all of them. */
export const readCaller = (ctx: BackendContext) =>
  createMiddleware<StoreEnv>(async (c, next) => {
    const token = c.req.header("Authorization")?.match(/^Bearer (.+)$/)?.[1];
    const locale = c.req.header("X-TOL-LOCALE");
    const zone = c.req.header("X-TOL-ZONE");
    let member: Member | undefined;
    if (token) {
      member = memberOfToken(ctx, token);
      if (!member) throw tokenRefused();
      need(c.req.header("Content-Type")?.startsWith("application/json"), 'Content-Type must be "application/json"');
      need(locale === "es" || locale === "vl", 'X-TOL-LOCALE must be "es" or "vl"');
      need(c.req.header("X-TOL-USERID") === String(member.id), "X-TOL-USERID must be the token's user");
      need(zone && /^\d+$/.test(zone), 'X-TOL-ZONE must be a zone id, "0" for none');
      need(c.req.header("X-TOL-CURRENCY") === "EUR", 'X-TOL-CURRENCY must be "EUR"');
      need(c.req.header("X-TOL-APP") === "ruvizi-app", 'X-TOL-APP must be "ruvizi-app"');
    }
    c.set("caller", { member, language: locale === "vl" ? "ca" : "es", zoneId: Number(zone) || 0 });
    await next();
  });

/** The member who makes the call. Visitors are refused. */
export function memberOf(c: StoreContext) {
  const { member } = c.get("caller");
  if (!member) throw tokenRefused();
  return member;
}

/** The member who makes the call, whose id must also be the one in the path. */
export function ownerOf(c: StoreContext) {
  const member = memberOf(c);
  if (c.req.param("userId") !== String(member.id)) throw notFound("user of that id for this token");
  return member;
}
