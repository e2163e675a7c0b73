import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";

export type DeviceProfile = {
  /** The device's id. */
  token: string;
  token_push: "";
  apellido1: string;
  birthday: string;
  email: string;
  fecha_nacimiento: string;
  name: string;
  so: string;
  so_version: string;
  language: string;
  gps_enabled: boolean;
  manufacturer: string;
  lat: string;
  lon: string;
  model: string;
  notifications_enabled: boolean;
  shop: string;
  wifi: boolean;
  bluetooth: false;
  app_version: string;
  info_segmentacion: "S" | "N";
  family_unit?: string;
};

/** Registers the device with its member at the notification panel, which may refuse either. */
export class TaskPostNewCustomer extends OBBaseRequest<{ token: string }> {
  constructor(
    memberCode: string,
    private readonly profile: DeviceProfile,
  ) {
    super(METHOD.METHOD_POST, fillAddress(ApiUrls.URL_STATISTICS_NEW_CUSTOMER, memberCode));
    this.setErrorMessage(403, EServiceErrorCodes.PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR);
  }

  override requireToken() {
    return false;
  }

  override getRequest() {
    return this.profile;
  }
}
