import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** Changes the password at the old member service. Takes digests. */
export class TaskChangePassword extends OBBaseRequest {
  constructor(
    private readonly password: string,
    private readonly newPassword: string,
  ) {
    super(METHOD.METHOD_PUT, ApiUrls.URL_CHANGE_PASSWORD);
  }

  override getRequest() {
    return { password: this.password, newPassword: this.newPassword };
  }

  /** The service reads the fields from the address as well. */
  override onBeforeSendRequest() {
    this.url = this.getUrlForGETMethod();
  }
}
