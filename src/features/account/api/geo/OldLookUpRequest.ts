import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";

const DAY_MS = 86_400_000;

/** Asks the old member service for places. A refusal reaches the caller as an answer whose `success` is false. */
export abstract class OldLookUpRequest<Answer> extends OBBaseRequest<Answer> {
  constructor(
    url: string,
    private readonly postalCode?: string,
  ) {
    super(METHOD.METHOD_GET, url);
  }

  override getRequest() {
    return this.postalCode ? { cp: this.postalCode } : {};
  }

  override getServiceCacheAvailabilityTime() {
    return DAY_MS;
  }

  override isSuccessFail() {
    return false;
  }
}
