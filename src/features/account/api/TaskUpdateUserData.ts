import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { TaskGetUserData } from "./TaskGetUserData";

/** Changes the member in the old member service, by the fields given. A refusal is an answer whose `success` is false. */
export class TaskUpdateUserData extends OBBaseRequest<{ success?: boolean }> {
  constructor(private readonly changes: object) {
    super(METHOD.METHOD_PUT, ApiUrls.URL_UPDATE_USER);
  }

  override getRequest() {
    return this.changes;
  }

  override isSuccessFail() {
    return false;
  }

  /** The service reads the fields from the query too. */
  override onBeforeSendRequest() {
    this.url = this.getUrlForGETMethod();
  }

  /** The member as kept is out of date from here on. */
  protected override succeed(body: unknown) {
    new TaskGetUserData().forgetAnswer().catch(() => {});
    super.succeed(body);
  }
}
