import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { RuviziV2User } from "../model/RuviziV2User";

export type AppSocioAnswer = {
  /** 0 when the service knows no such member. */
  total: number;
  data: RuviziV2User;
  /** The month's vouchers are still being prepared. */
  procesando?: boolean;
};

/** Loads the member from the new member service. */
export class TaskGetAppSocio extends OBBaseRequest<AppSocioAnswer> {
  /** A given token is sent as it is; without one the member's own is used, and renewed when it has to be. */
  constructor(private readonly token?: string) {
    super(METHOD.METHOD_GET, ApiUrls.URL_APP_SOCIO());
    this.addHeader("Content-Type", "application/json");
    this.addHeader("Accept", "application/json");
    if (token) this.addHeader("Authorization", `Bearer ${token}`);
  }

  override requireToken() {
    return !this.token;
  }

  override isCacheableOnlyIfNeeded() {
    return true;
  }

  override getServiceCacheAvailabilityTime() {
    return 2000;
  }
}
