import { KeychainOptions } from "#/core/records/KeychainOptions";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { UserSliceActions } from "#/core/state/UserReducer";
import { OBScreenTrackingUtil } from "#/features/notifications/services/OBScreenTrackingUtil";
import { pushTags } from "#/features/notifications/services/pushTags";
import { tellOtherTabs } from "#/platform/otherTabs";
import { getAllKeys, removeItem, setItem } from "#/platform/secureStore";
import type { UserLogin } from "../model/UserLogin";
import { resetMemberState } from "./resetMemberState";

const { UserLogin: loginRecord } = OriginalStorageModel;

/** The records that stay: those of the device, and those kept for each member's return. */
const KEPT_ITEMS = [
  "UserLogin",
  "UserAvatar",
  "UserOrder",
  "NewsShowed",
  "AppLanguage",
  "ApMode",
  "OrderedProducts",
  "UnfinishedOrder",
];

async function deleteItems(kept: string[]) {
  for (const key of await getAllKeys()) {
    if (!kept.includes(key)) await removeItem(key, KeychainOptions);
  }
}

async function endLogin(keepLogin: boolean) {
  const { extraIdentification = "" } = AppStore.getState().UserReducer.userLogin;
  resetMemberState();
  pushTags.removeUserTags();
  OBScreenTrackingUtil.getInstance().logout();

  // A record that cannot be read holds nothing worth keeping.
  const stored: UserLogin = await loginRecord.loadFromStorage().catch(() => ({}));
  const kept = usesNewService() ? [...KEPT_ITEMS, "EnvText"] : KEPT_ITEMS;
  if (keepLogin) {
    const userLogin = { login: stored.login ?? "" };
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin }));
    await loginRecord.replaceInStorage(userLogin);
    await deleteItems(kept);
    return;
  }
  await loginRecord.replaceInStorage({
    ...stored,
    token: "",
    userLogged: false,
    loginDate: new Date(),
    extraIdentification,
    password: extraIdentification ? stored.password : "",
    refresh_token: extraIdentification ? stored.refresh_token : undefined,
  });
  await deleteItems(extraIdentification ? [...kept, "UserData"] : kept);
  for (const key of ["USER_CARD_ID_DATA_KEY", "ChequesGuardados"]) await setItem(key, "", KeychainOptions);
}

/**
 * Ends the login and leaves nothing of the member for the next one but the login name. If the member logs in with the
 * device's sensor, what that needs stays too, unless `keepLogin` is set.
 */
export async function logOutUser(keepLogin = false) {
  const wasLogged = isUserLogged();
  await endLogin(keepLogin);
  if (wasLogged) tellOtherTabs();
}
