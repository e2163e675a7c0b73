import { CancellableGenericRequest } from "#/core/requests/CancellableGenericRequest";
import { METHOD } from "#/core/requests/METHOD";
import { fieldsText } from "#/core/urls/fieldsText";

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
