import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { CancellableGenericRequest } from "./CancellableGenericRequest";
import type { Call } from "./call";

/**
 * A call to a service that is open to everybody: without login, token or cache. `failure` is the text it fails with
 * when nothing more particular is known:
 *
 *     export const TaskGetPlaceholder = plainCall(() => get<SearcherAttribute[]>(ApiUrls.URL_GET_PLACEHOLDERS()));
 *     const attributes = await new TaskGetPlaceholder().executeAsPromise();
 */
export const plainCall = <Params = void, Result = unknown>(
  describe: (params: Params) => Call<Result>,
  failure?: TextKey,
) =>
  class extends CancellableGenericRequest<Result> {
    constructor(params: Params) {
      const call = describe(params);
      super(call.method, call.url, failure ? TR(failure) : "");
      this.call = call;
    }
  };
