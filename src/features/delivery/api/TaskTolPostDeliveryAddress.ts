import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";
import type { NewDeliveryAddress } from "../model/NewDeliveryAddress";
import type { TolDeliveryAddress } from "../model/TolDeliveryAddress";

/** Adds an address to the member's list. */
export const TaskTolPostDeliveryAddress = TolServiceBase(
  class extends TOLBaseRequest<TolDeliveryAddress> {
    private readonly data: NewDeliveryAddress;

    constructor({ idUser, data }: { idUser: Id; data: NewDeliveryAddress }) {
      super(METHOD.METHOD_POST, fillAddress(ApiUrls.URL_TOL_GET_DELIVERY_ADDRES(), idUser));
      this.data = data;
    }

    override getRequest() {
      return this.data;
    }
  },
);
