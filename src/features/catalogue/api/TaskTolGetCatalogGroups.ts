import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { CatalogGroup } from "../model/CatalogGroup";

/** The catalogue's thematic groups. */
export const TaskTolGetCatalogGroups = TolServiceBase(
  class extends TOLBaseRequest<CatalogGroup[]> {
    constructor() {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_CATALOG_GROUPS());
    }
  },
);
