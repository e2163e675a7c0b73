import { CancellableGenericRequest } from "#/core/requests/CancellableGenericRequest";
import { METHOD } from "#/core/requests/METHOD";
import { ApiUrls } from "#/core/urls/ApiUrls";

type UserList = { totalResults?: number; Resources?: { id?: string }[] };

/** Searches for users at the identity provider. */
export class TaskGetUserIAMId extends CancellableGenericRequest<UserList> {
  constructor(
    /** The filter comes fit for the address: the pluses between its words must stay. */
    private readonly query: { filter: string },
    authorization: string,
  ) {
    super(METHOD.METHOD_GET, ApiUrls.URL_TOL_IAM_GET_USER_ID(), "");
    this.addHeader("Authorization", authorization);
  }

  override getRequest() {
    return this.query;
  }

  override encodeQueryValue(_name: string, value: unknown) {
    return String(value);
  }
}
