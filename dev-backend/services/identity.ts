import { type Context, Hono } from "hono";
import { deleteCookie, getCookie, setCookie } from "hono/cookie";
import type { BackendContext } from "../context.ts";
import { createToken } from "../members.ts";
import { returnPage } from "../pages/page.ts";
import { digestOf, type Member, TWO_FACTOR_CODE } from "../world/members.ts";
import { codePage, passwordPage, refusalPage } from "./identity/loginPages.ts";
import { readBody } from "./readBody.ts";
import { remoteConfigValues } from "./remote-config.ts";

const ACCESS_SECONDS = 3600;
const REFRESH_SECONDS = 180 * 24 * 3600;
const CODE_SECONDS = 120;
const SESSION = "identity-session";

/** OAuth 2.0 with its login and logout pages, and the part of SCIM 2.0 that changes a password. */
export function identityService(ctx: BackendContext) {
  const app = new Hono();

  /** The values that the app must have taken from the remote configuration. */
  const client = () => {
    const { iam_client_id, iam_client_secret, iam_redirect_uri, iam_abort_uri } = remoteConfigValues(ctx);
    return {
      id: String(iam_client_id),
      secret: String(iam_client_secret),
      redirectUri: String(iam_redirect_uri),
      abortUri: String(iam_abort_uri),
    };
  };

  const enter = (c: Context, member: Member) => {
    setCookie(c, SESSION, createToken("session", member.id, ACCESS_SECONDS), { path: "/identity", httpOnly: true });
    return c.redirect(`${client().redirectUri}?code=${createToken("code", member.id, CODE_SECONDS)}`);
  };

  app.use("/oauth2/authorize", async (c, next) => {
    const { client_id, redirect_uri, response_type } = c.req.query();
    const { id, redirectUri } = client();
    if (client_id !== id) return refusalPage(c, "client_id");
    if (redirect_uri !== redirectUri) return refusalPage(c, "redirect_uri");
    if (response_type !== "code") return refusalPage(c, "response_type");
    await next();
  });

  app.get("/oauth2/authorize", (c) => {
    const member = ctx.members.byToken("session", getCookie(c, SESSION));
    return member && c.req.query("prompt") !== "login"
      ? enter(c, member)
      : passwordPage(c, { leaveTo: client().abortUri });
  });

  app.post("/oauth2/authorize", async (c) => {
    const { login = "", password = "", factor, code } = await c.req.parseBody<Record<string, string>>();
    const leaveTo = client().abortUri;
    if (factor) {
      const member = ctx.members.byToken("factor", factor);
      if (!member) return passwordPage(c, { leaveTo });
      return Number(code) === TWO_FACTOR_CODE ? enter(c, member) : codePage(c, { leaveTo, factor, isWrong: true });
    }
    const member = ctx.members.byDigest(login.trim().toUpperCase(), digestOf(password));
    if (!member) return passwordPage(c, { leaveTo, login, isWrong: true });
    if (!member.needsCode) return enter(c, member);
    return codePage(c, { leaveTo, factor: createToken("factor", member.id, CODE_SECONDS) });
  });

  app.get("/oidc/logout", (c) => {
    const { post_logout_redirect_uri } = c.req.query();
    if (post_logout_redirect_uri !== client().redirectUri) return refusalPage(c, "post_logout_redirect_uri");
    deleteCookie(c, SESSION, { path: "/identity" });
    return c.redirect(post_logout_redirect_uri);
  });

  app.get("/app/:end{entered|left}", returnPage);

  app.post("/oauth2/token", async (c) => {
    const form = await c.req.parseBody<Record<string, string>>();
    const { id, secret, redirectUri } = client();
    const isKnown =
      (form.client_id === id && form.client_secret === secret) ||
      c.req.header("Authorization") === `Basic ${btoa(`${id}:${secret}`)}`;
    if (!isKnown) return c.json({ error: "invalid_client" }, 401);

    const tokensFor = (member: Member | undefined) =>
      member
        ? c.json({
            access_token: createToken("access", member.id, ACCESS_SECONDS),
            refresh_token: createToken("refresh", member.id, REFRESH_SECONDS),
            expires_in: ACCESS_SECONDS,
            token_type: "Bearer",
          })
        : c.json({ error: "invalid_grant" }, 400);

    const spend = (kind: "refresh" | "code", token: string) => {
      const { spent } = ctx.world.identity;
      const member = spent.has(token) ? undefined : ctx.members.byToken(kind, token);
      spent.add(token);
      return tokensFor(member);
    };
    if (form.grant_type === "refresh_token") return spend("refresh", form.refresh_token);
    if (form.grant_type === "authorization_code")
      return form.redirect_uri === redirectUri ? spend("code", form.code) : tokensFor(undefined);
    if (form.grant_type === "client_credentials")
      return c.json({ access_token: createToken("client", 0, ACCESS_SECONDS), token_type: "Bearer" });
    return c.json({ error: "unsupported_grant_type" }, 400);
  });

  app.use("/scim2/*", async (c, next) => {
    const [scheme, token] = (c.req.header("Authorization") ?? "").split(" ");
    if (scheme !== "Bearer" || !ctx.members.isGood("client", token)) return c.json({ status: "401" }, 401);
    await next();
  });

  app.get("/scim2/Users", (c) => {
    const member = ctx.members.byEmail(/^emails Eq (.+)$/i.exec(c.req.query("filter") ?? "")?.[1] ?? "");
    return c.json(member ? { totalResults: 1, Resources: [{ id: `user-${member.id}` }] } : { totalResults: 0 });
  });

  app.patch("/scim2/Users/:id", async (c) => {
    const member = ctx.members.byId(c.req.param("id").replace("user-", ""));
    const { Operations } = await readBody<{ Operations?: { op: string; value?: { password?: string } }[] }>(c);
    const password = Operations?.find(({ op }) => op === "replace")?.value?.password;
    if (!member) return c.json({ status: "404", detail: "User not found" }, 404);
    if (!password) return c.json({ status: "400", detail: "No password to replace" }, 400);
    member.passwordDigest = digestOf(password);
    return c.json({ id: c.req.param("id") });
  });

  return app;
}
