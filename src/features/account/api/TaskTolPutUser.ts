import { put } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { storeUserId } from "#/core/state/heldMember";
import type { TolUserData } from "#/core/state/TolUserDataReducer";
import { ApiUrls } from "#/core/urls/ApiUrls";

const userUrl = () => `${ApiUrls.URL_TOL_USER()}/${encodeURIComponent(storeUserId())}`;

/** Replaces the member's user in the online store. */
export const TaskTolPutUser = storeCall((user: TolUserData) => put<void>(userUrl(), { ...user, origin: "app" }));
