import type { World } from "./world/createWorld.ts";

/**
 * `access`, `refresh`, `code`, `factor`, `session` and `client` are the identity provider's, `daily` the old member service's,
 * `panel` the notification panel's.
 */
type TokenKind = "access" | "refresh" | "code" | "factor" | "session" | "client" | "daily" | "panel";

/**
 * A token contains its owner and its expiry time, so a login outlives a restart of this server. It has letters and
 * digits only, as some callers put it into addresses as it is.
 */
export const createToken = (kind: TokenKind, memberId: number, seconds: number) =>
  [kind, memberId, (Date.now() + seconds * 1000).toString(36), Math.random().toString(36).slice(2, 10)].join("X");

function readToken(token: string | undefined) {
  const [kind, memberId, endsAt] = (token ?? "").split("X");
  return { kind, memberId, isGood: Number.parseInt(endsAt, 36) > Date.now() };
}

export type MemberDirectory = ReturnType<typeof memberDirectory>;

export function memberDirectory(ctx: { world: World }) {
  /** By store user id. */
  const byId = (id: string | number) => ctx.world.members.find((member) => String(member.id) === String(id));

  const byEmail = (email: string) =>
    ctx.world.members.find((member) => member.email.toLowerCase() === email.toLowerCase());

  /** Finds a member by identity document or member code, in capitals, and the password's digest. */
  const byDigest = (login: string, digest: string) =>
    ctx.world.members.find(
      ({ document, code, passwordDigest }) =>
        (login === document || login === code) && passwordDigest === digest.toLowerCase(),
    );

  /** Whether a token is of this kind and has not expired. */
  function isGood(kind: TokenKind, token: string | undefined) {
    const read = readToken(token);
    return read.kind === kind && read.isGood;
  }

  /** The owner of a token, as long as the token is valid. */
  const byToken = (kind: TokenKind, token: string | undefined) =>
    isGood(kind, token) ? byId(readToken(token).memberId) : undefined;

  return { byId, byEmail, byDigest, isGood, byToken };
}
