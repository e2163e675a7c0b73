import { put } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { AppStore } from "#/core/state/AppStore";
import type { TolUserData } from "#/core/state/TolUserDataReducer";
import { ApiUrls } from "#/core/urls/ApiUrls";

const userUrl = () =>
  `${ApiUrls.URL_TOL_USER()}/${encodeURIComponent(AppStore.getState().TolUserTokenReducer.tolUserId)}`;

/** Replaces the member's user in the online store. */
export const TaskTolPutUser = storeCall((user: TolUserData) => put<void>(userUrl(), { ...user, origin: "app" }));
