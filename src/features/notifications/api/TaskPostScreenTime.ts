import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";

type Stay = { screen: string /** In milliseconds. */; elapsed_time: number; token: string };

/** Tells the notification panel how long the member stayed on a screen. */
export class TaskPostScreenTime extends OBBaseRequest {
  constructor(
    memberCode: string,
    private readonly stay: Stay,
  ) {
    super(METHOD.METHOD_POST, fillAddress(ApiUrls.URL_STATISTICS_SCREEN, memberCode));
  }

  override requireToken() {
    return false;
  }

  override getRequest() {
    return this.stay;
  }
}
