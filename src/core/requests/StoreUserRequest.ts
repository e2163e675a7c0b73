import { storeUserId } from "#/core/state/heldMember";
import type { TolUser } from "#/core/state/TolUserDataReducer";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { METHOD } from "./METHOD";
import { TOLBaseRequest } from "./TOLBaseRequest";

/** Loads a user of the online store: the one who holds the token, unless an id is given. */
export class StoreUserRequest extends TOLBaseRequest<TolUser> {
  constructor(userId?: unknown) {
    const id = typeof userId === "string" ? userId : storeUserId();
    super(METHOD.METHOD_GET, `${ApiUrls.URL_TOL_USER()}/${encodeURIComponent(id)}`);
  }

  /**
   * Refuses an answer that is no user, which the state and the screens would take for one. A new member has no
   * addresses yet, for which the store may give null.
   */
  override parseResponse(body: unknown) {
    const user = body as TolUser | undefined;
    if (!user?.personalInfo) throw new Error("The answer is no user");
    return { ...user, deliveryAddresses: user.deliveryAddresses ?? [] };
  }
}
