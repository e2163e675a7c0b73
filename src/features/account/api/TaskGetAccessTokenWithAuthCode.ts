import { ApiUrls } from "#/core/urls/ApiUrls";
import { IdentityTokenRequest } from "./IdentityTokenRequest";

type Form = {
  grant_type: "authorization_code";
  client_id: string;
  client_secret: string;
  redirect_uri: string;
  code: string;
};

/** Turns the code with which the login page ends into the member's tokens. */
export class TaskGetAccessTokenWithAuthCode extends IdentityTokenRequest<Form> {
  constructor(form: Form) {
    super(ApiUrls.URL_TOL_IAM_AUTH(), form);
  }
}
