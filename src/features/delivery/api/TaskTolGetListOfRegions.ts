import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";

export const TaskTolGetListOfRegions = TolServiceBase(
  class extends TOLBaseRequest<unknown[]> {
    constructor({ id }: { id: Id }) {
      super(METHOD.METHOD_GET, fillAddress(ApiUrls.URL_TOL_GET_LIST_OF_REGIONS(), id));
    }
  },
);
