import { CancellableGenericRequest } from "#/core/requests/CancellableGenericRequest";
import { METHOD } from "#/core/requests/METHOD";
import { ApiUrls } from "#/core/urls/ApiUrls";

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
