import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { SearchRecommendation } from "../model/SearchRecommendation";

/** Loads searches that begin like a text. */
export const TaskGetSearchRecommendations = TolServiceBase(
  class extends TOLBaseRequest<SearchRecommendation[]> {
    constructor({ text }: { text: string }) {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_SEARCH_RECOMMENDATIONS(text));
    }
  },
);
