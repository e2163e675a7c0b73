import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** Loads the words for a street, such as "Calle". Addresses carry the label itself. */
export const TaskTolGetStreetTypeList = TolServiceBase(
  class extends TOLBaseRequest<{ label: string }[]> {
    constructor() {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_LIST_OF_STREET_TYPE());
    }
  },
);
