import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { TaskGetAppSocio } from "./TaskGetAppSocio";

/** What the call fails with when the new e-mail belongs to another member. */
export const DUPLICATED_EMAIL = "duplicated_email";

/** Changes the member in the new member service, by the fields given. */
export class TaskPutAppSocio extends OBBaseRequest<void> {
  constructor(private readonly changes: object) {
    super(METHOD.METHOD_PATCH, ApiUrls.URL_APP_SOCIO());
    this.addHeader("Content-Type", "application/json");
    this.setErrorMessage(409, DUPLICATED_EMAIL);
  }

  override getRequest() {
    return this.changes;
  }

  /** The member as kept is out of date from here on. */
  protected override succeed(body: unknown) {
    new TaskGetAppSocio().forgetAnswer().catch(() => {});
    super.succeed(body);
  }
}
