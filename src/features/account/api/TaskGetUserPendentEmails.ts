import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** Loads the e-mail addresses that the member has yet to confirm. */
export class TaskGetUserPendentEmails extends OBBaseRequest<{ data: { pending_emails: { value: string }[] } }> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_EMAILS_PENDIENTES());
  }

  override isCacheable() {
    return false;
  }
}
