import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";
import type { TolDeliveryAddress } from "../model/TolDeliveryAddress";

/** Has the member's orders go to one of their addresses. */
export const TaskTolPostSelectDeliveryAddress = TolServiceBase(
  class extends TOLBaseRequest {
    private readonly address: TolDeliveryAddress;

    constructor({ address, userId }: { address: TolDeliveryAddress; userId: Id }) {
      super(METHOD.METHOD_POST, fillAddress(ApiUrls.URL_TOL_POST_SELECT_DELIVERY_ADDRESS(), userId, address.id));
      this.address = address;
    }

    override getRequest() {
      return { shippingZoneId: this.address.shippingAreas?.[0]?.shippingZoneId };
    }
  },
);
