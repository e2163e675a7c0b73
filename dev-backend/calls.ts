/** A call that a service received. */
export type Call = {
  /** The first part of its address, as in "store". */
  service: string;
  method: string;
  /** Path behind the service's base address, as in "/V3.0/account/token". */
  path: string;
  status: number;
  query: URLSearchParams;
  headers: Headers;
  /** The body as text, "" when there is none. */
  body: string;
};

/** What happens to the next calls to a path instead of the service's answer. */
export type Failure = {
  /** 0 breaks the connection. Without a status the call is only delayed, and then answered as usual. */
  status?: number;
  /** Without it, the answer is the service's usual error. */
  body?: unknown;
  /** The store's own code in that error body. */
  errorType?: string;
  delayMs?: number;
  /** The service does its work anyway: only its answer is lost. */
  isWorkDone?: boolean;
  /** How many calls this applies to. 1 by default. */
  times?: number;
};

/** Thrown in place of a service's answer when the connection breaks, like the error that `fetch` then gives. */
export class ConnectionBroken extends TypeError {}

/** Removes the service's name and, for the store, the "/api/rest" with which its calls begin. */
export const pathBehindBase = (path: string) => path.replace(/^\/[^/]+(\/api\/rest(?=\/))?/, "");

/**
 * Whether a call matches a text such as "GET /V1.0/user/orders/{id}?orderStatus=10". Braces stand for any value, so
 * "/V1.0/user/{id}" also matches "/V1.0/user/cards". A query needs to name only the fields that must match.
 */
export function callMatcher(text: string) {
  const [method, address] = text.split(" ");
  const [path, query = ""] = address.split("?");
  const pattern = path
    .split(/\{[^}]*\}/)
    .map((piece) => piece.replace(/[.*+?^$()|[\]\\]/g, "\\$&"))
    .join("[^/]*");
  const isPath = new RegExp(`^${pattern}$`);
  const fields = [...new URLSearchParams(query)];
  return (call: Pick<Call, "method" | "path" | "query">) =>
    call.method === method.toUpperCase() &&
    isPath.test(call.path) &&
    fields.every(([name, value]) => call.query.get(name) === value);
}
