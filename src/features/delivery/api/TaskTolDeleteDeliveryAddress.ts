import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";

/** Takes an address out of the member's list. */
export const TaskTolDeleteDeliveryAddress = TolServiceBase(
  class extends TOLBaseRequest {
    constructor({ idUser, idAddress }: { idUser: Id; idAddress: Id }) {
      super(METHOD.METHOD_DELETE, fillAddress(`${ApiUrls.URL_TOL_GET_DELIVERY_ADDRES()}/%s`, idUser, idAddress));
    }
  },
);
