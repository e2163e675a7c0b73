import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { Landing } from "../model/LandingCode";

/** Loads what a landing shows. */
export const TaskGetLandingFilterValue = TolServiceBase(
  class extends TOLBaseRequest<Landing | undefined> {
    constructor({ code }: { code: string }) {
      super(METHOD.METHOD_GET, ApiUrls.URL_GET_LANDINGS_FILTER_VALUE(code));
    }
  },
);
