import { ApiUrls } from "#/core/urls/ApiUrls";
import { IdentityTokenRequest } from "./IdentityTokenRequest";

type Form = { grant_type: "client_credentials"; client_id: string; client_secret: string };

/** Gets the app's own token, with which it looks after users at the identity provider. */
export class TaskGetTokenIAM extends IdentityTokenRequest<Form> {
  constructor(form: Form) {
    super(ApiUrls.URL_TOL_IAM_GET_TOKEN(), form);
    this.addHeader("Accept", "application/json");
  }
}
