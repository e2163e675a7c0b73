import type { Context } from "hono";

/** The JSON body, which must be an object. Anything else is refused like broken JSON. */
export async function readBody<T extends object>(c: Context) {
  const body: unknown = await c.req.json();
  if (typeof body !== "object" || body === null || Array.isArray(body))
    throw new SyntaxError("The body must be an object");
  return body as Partial<T>;
}
