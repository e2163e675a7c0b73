import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";

/** Asks the new member service for places. */
export abstract class NewLookUpRequest<Result> extends OBBaseRequest<Result> {
  constructor(
    url: string,
    private readonly fields: object = {},
  ) {
    super(METHOD.METHOD_GET, url);
  }

  override getRequest() {
    return this.fields;
  }
}
