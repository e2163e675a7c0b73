import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { Base64Codec } from "#/core/requests/Base64Codec";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { IdentityTokenRequest } from "./IdentityTokenRequest";

type Form = { refresh_token: string; grant_type: "refresh_token" };

/** Gets new tokens for a refresh token, which serves once. */
export class TaskGetAccessTokenWithRefreshToken extends IdentityTokenRequest<Form> {
  constructor(form: Form) {
    super(ApiUrls.URL_TOL_IAM_AUTH_REFRESH(), form, EServiceErrorCodes.GENERIC_ERROR);
    const { clientId, clientSecret } = RemoteConfig.getIAMConfigForLoginV2();
    this.addHeader("Authorization", `Basic ${Base64Codec.btoa(`${clientId}:${clientSecret}`)}`);
    this.setErrorMessage(400, EServiceErrorCodes.ERROR_WRONG_USER_OR_PASSWORD);
  }
}
