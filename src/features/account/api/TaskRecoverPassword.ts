import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** Lets the old member service send a member the way to a new password. A refusal is an answer too. */
export class TaskRecoverPassword extends OBBaseRequest<{ success?: boolean; message?: string }> {
  constructor(private readonly mail: string) {
    super(METHOD.METHOD_GET, ApiUrls.URL_RECOVER_PASSWORD);
  }

  override requireToken() {
    return false;
  }

  override isCacheable() {
    return false;
  }

  override isSuccessFail() {
    return false;
  }

  override getRequest() {
    return { mail: this.mail };
  }
}
