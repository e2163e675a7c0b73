import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ShippingArea } from "../model/TolDeliveryAddress";

/** Loads the delivery zones of a postal code. */
export const TaskTolGetDeliveryAddressByZipCode = TolServiceBase(
  class extends TOLBaseRequest<{ shippingAreas?: ShippingArea[] }[]> {
    constructor(private readonly zipCode: string) {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_ZONES_BY_ZP());
    }

    override getRequest() {
      return { shippingMethod: "D", zipCode: this.zipCode };
    }
  },
);
