import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** Asks whether the online store delivers to a postal code. Fails with code 400 when it is none. */
export const TaskTolPostCheckPostalCode = TolServiceBase(
  class extends TOLBaseRequest<{ isValid: boolean; message?: string }> {
    constructor(private readonly place: { zipCode: string; idCity?: Id }) {
      super(METHOD.METHOD_POST, ApiUrls.URL_TOL_POST_CHECK_POST_CODE());
    }

    override getRequest() {
      return this.place;
    }
  },
);
