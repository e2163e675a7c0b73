import type { Call } from "./call";
import { OBBaseRequest } from "./OBBaseRequest";

/** For `freshFor`. */
export const DAY_MS = 86_400_000;

type Rules = {
  /** Whether the call carries the member's token. */
  token?: boolean;
  /**
   * What becomes of the answer: a fresh one does in place of the next call ("fresh", as the answer of a GET does unless
   * said otherwise), it stands in for failed calls only ("forFailures"), or it is not kept ("never").
   */
  kept?: "fresh" | "forFailures" | "never";
  /** For how many milliseconds a kept answer is fresh, where it is not two hours. */
  freshFor?: number;
  /** The failure value for an HTTP status. */
  failures?: Record<number, string>;
  /** Whether a refusal that comes in a success answer is an answer like others; it fails the call unless said otherwise. */
  takesRefusals?: boolean;
};

/**
 * A call to the member service, or to another service of the chain, told by its address, its fields and what holds for
 * it:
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
