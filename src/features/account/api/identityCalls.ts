import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { Base64Codec } from "#/core/requests/Base64Codec";
import { CancellableGenericRequest } from "#/core/requests/CancellableGenericRequest";
import { METHOD } from "#/core/requests/METHOD";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fieldsText } from "#/core/urls/addresses";

export type TokenAnswer = {
  access_token: string;
  refresh_token: string;
  /** In seconds. */
  expires_in: number;
  token_type: string;
};

/** Asks the identity provider for a token. It takes the form's values as they are, not encoded. */
export class IdentityTokenRequest<Form extends object> extends CancellableGenericRequest<TokenAnswer> {
  constructor(
    url: string,
    private readonly form: Form,
    generalErrorMessage = "",
  ) {
    super(METHOD.METHOD_POST, url, generalErrorMessage);
    this.addHeader("Content-Type", "application/x-www-form-urlencoded");
  }

  override getRequest() {
    return fieldsText(this.form, (_name, value) => String(value));
  }
}

type CodeForm = {
  grant_type: "authorization_code";
  client_id: string;
  client_secret: string;
  redirect_uri: string;
  code: string;
};

/** Turns the code with which the login page ends into the member's tokens. */
export class TaskGetAccessTokenWithAuthCode extends IdentityTokenRequest<CodeForm> {
  constructor(form: CodeForm) {
    super(ApiUrls.URL_TOL_IAM_AUTH(), form);
  }
}

type RefreshForm = { refresh_token: string; grant_type: "refresh_token" };

/** Gets new tokens for a refresh token, which can be used only once. */
export class TaskGetAccessTokenWithRefreshToken extends IdentityTokenRequest<RefreshForm> {
  constructor(form: RefreshForm) {
    super(ApiUrls.URL_TOL_IAM_AUTH_REFRESH(), form, EServiceErrorCodes.GENERIC_ERROR);
    const { clientId, clientSecret } = RemoteConfig.getIAMConfigForLoginV2();
    this.addHeader("Authorization", `Basic ${Base64Codec.btoa(`${clientId}:${clientSecret}`)}`);
    this.setErrorMessage(400, EServiceErrorCodes.ERROR_WRONG_USER_OR_PASSWORD);
  }
}

type AppForm = { grant_type: "client_credentials"; client_id: string; client_secret: string };

/** Gets the app's own token, with which it manages users at the identity provider. */
export class TaskGetTokenIAM extends IdentityTokenRequest<AppForm> {
  constructor(form: AppForm) {
    super(ApiUrls.URL_TOL_IAM_GET_TOKEN(), form);
    this.addHeader("Accept", "application/json");
  }
}

type UserList = { totalResults?: number; Resources?: { id?: string }[] };

/** Searches for users at the identity provider. */
export class TaskGetUserIAMId extends CancellableGenericRequest<UserList> {
  constructor(
    /** The filter is encoded already: the pluses between its words must stay. */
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

type Patch = { schemas: string[]; Operations: { op: "replace"; value: { password: string } }[] };

/** Changes a user's password at the identity provider. */
export class TaskPatchUserPassword extends CancellableGenericRequest {
  constructor(
    id: string,
    private readonly patch: Patch,
    authorization: string,
  ) {
    super(METHOD.METHOD_PATCH, ApiUrls.URL_TOL_IAM_PATCH_PASSWORD(id), "");
    this.addHeader("Authorization", authorization);
    this.addHeader("Content-Type", "application/json");
    this.addHeader("Accept", "application/json");
  }

  override getRequest() {
    return this.patch;
  }
}
