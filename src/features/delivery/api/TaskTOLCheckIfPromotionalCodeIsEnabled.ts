import type { Id } from "#/core/model/Id";
import { CancellableGenericRequest } from "#/core/requests/CancellableGenericRequest";
import { METHOD } from "#/core/requests/METHOD";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import type { EPromotionalCodeId } from "../model/EPromotionalCodeId";

/** Loads what a delivery zone allows, each with "true" or "false". Needs no login. */
export class TaskTOLCheckIfPromotionalCodeIsEnabled extends CancellableGenericRequest<
  { id: EPromotionalCodeId; value: string }[]
> {
  constructor(shippingZoneId: Id) {
    const url = fillAddress(ApiUrls.URL_PROMOTIONAL_CODE_ENABLED(), shippingZoneId);
    super(METHOD.METHOD_GET, url, TR(I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET));
  }
}
