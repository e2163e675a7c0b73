import type { Call } from "./call";
import { OBBaseRequest } from "./OBBaseRequest";

/** For `freshFor`. */
export const DAY_MS = 86_400_000;

type Rules = {
  /** Whether the call carries the member's token. */
  token?: boolean;
  /**
   * How the answer is cached. "fresh", the default for a GET: while it is fresh it replaces further calls, and later it
   * stands in for failed ones. "forFailures": it only stands in for failed calls. "never": it is not cached.
   */
  kept?: "fresh" | "forFailures" | "never";
  /** For how many milliseconds a cached answer is fresh; two hours by default. */
  freshFor?: number;
  /** The failure value for an HTTP status. */
  failures?: Record<number, string>;
  /** Whether a refusal with a success status reaches the caller like any answer. By default it fails the call. */
  takesRefusals?: boolean;
};

/**
 * A call to the member service, or to another service of the chain, described by its address, fields and rules:
 *
 *     export const TaskGetAppTipoVias = memberCall(() => get<StreetType[]>(ApiUrls.URL_GET_TIPO_VIAS()), { freshFor: DAY_MS });
 *     const types = await new TaskGetAppTipoVias().executeAsPromise();
 */
export const memberCall = <Params = void, Result = unknown>(
  describe: (params: Params) => Call<Result>,
  { token = true, kept, freshFor, failures = {}, takesRefusals = false }: Rules = {},
) =>
  class extends OBBaseRequest<Result> {
    constructor(params: Params) {
      const call = describe(params);
      super(call.method, call.url);
      this.call = call;
      for (const [status, value] of Object.entries(failures)) this.setErrorMessage(Number(status), value);
    }

    override requireToken() {
      return token;
    }

    override isCacheable() {
      return kept ? kept === "fresh" : super.isCacheable();
    }

    override isCacheableOnlyIfNeeded() {
      return kept === "forFailures";
    }

    override getServiceCacheAvailabilityTime() {
      return freshFor ?? super.getServiceCacheAvailabilityTime();
    }

    override isSuccessFail(body: object) {
      return !takesRefusals && super.isSuccessFail(body);
    }
  };
