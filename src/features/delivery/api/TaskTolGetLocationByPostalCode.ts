import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";
import type { PostalCodeLocation } from "../model/PostalCodeLocation";

export const TaskTolGetLocationByPostalCode = TolServiceBase(
  class extends TOLBaseRequest<PostalCodeLocation> {
    constructor({ idCountry, zipCode }: { idCountry: Id; zipCode: string }) {
      super(METHOD.METHOD_GET, fillAddress(ApiUrls.URL_TOL_POST_GET_LOCATION_BY_POSTAL_CODE(), idCountry, zipCode));
    }
  },
);
