import { dayjs } from "#/core/model/dayjs";
import { sessionPort } from "#/core/ports/sessionPort";
import { storeLoginPort } from "#/core/ports/storeLoginPort";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { memberCode } from "#/core/state/memberCode";
import { ShoppingCarReducerSliceActions } from "#/core/state/ShoppingCarReducer";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TolUserTokenSliceActions } from "#/core/state/TolUserTokenReducer";
import { resetApp } from "./endSession";
import { oneAtATime } from "./oneAtATime";
import { SortOrdersRequest } from "./SortOrdersRequest";
import { StoreUserRequest } from "./StoreUserRequest";
import { TaskTolPostToken } from "./TaskTolPostToken";
import { parseStoreError } from "./TolServiceError";

const { TolMasterDataAndUser, TolToken, TolTokenExpiresDate } = OriginalStorageModel;

const FETCH_TIME = "YYYY MM DD HH mm";

/** When the token in the state ends, by the device's clock. */
let tokenEnd = 0;

/**
 * On from the moment a login holds its token. What the login then loads goes through the same calls as everything else:
 * they go out with that token, for a call that waited for the login would wait for itself.
 */
let isLoadingAfterLogin = false;

export const getStoreToken = () => AppStore.getState().TolUserTokenReducer.access_token;

export function isLoggedIntoStore() {
  const { access_token, expires_in } = AppStore.getState().TolUserTokenReducer;
  return Boolean(access_token && expires_in) && Date.now() <= tokenEnd;
}

/** Brings a member's token into the state: the kept one while it lasts, else a new one. Visitors go without. */
export async function logIntoStore({ withNewToken = false } = {}) {
  if (!isLoadingAfterLogin) await runLogin(withNewToken);
}

/**
 * Gets a new token after the store refused `refused`, which may have been replaced meanwhile. Answers false when there
 * is none to be had: the store refuses the very token that a running login has just got.
 */
export async function replaceStoreToken(refused: string) {
  if (getStoreToken() !== refused) return true;
  if (isLoadingAfterLogin) return false;
  await renewLogin();
  return true;
}

const renewLogin = oneAtATime(async () => {
  if (RemoteConfig.getInstance().getUseNewAPIVersion()) await sessionPort.refreshToken();
  await logIntoStore({ withNewToken: true });
});

const runLogin = oneAtATime(async (withNewToken: boolean) => {
  if (!withNewToken && !AppStore.getState().UserReducer.userLogin.token) return;
  try {
    if (withNewToken || !(await restoreToken())) await fetchToken();
    await loadAfterLogin();
  } catch (failure) {
    // A refused member is logged out. After any other failure the waiting calls try with the token that there is.
    if (parseStoreError(failure)?.meta.code !== 403 || !memberCode()) return;
    await resetApp().catch(() => {});
    throw failure;
  } finally {
    isLoadingAfterLogin = false;
  }
});

async function restoreToken() {
  const [token, { dateFromLastServerRefresh }] = await Promise.all([
    TolToken.loadFromStorage(),
    TolTokenExpiresDate.loadFromStorage(),
  ]);
  const end = endOf(token, dateFromLastServerRefresh);
  if (!token.access_token || !token.expires_in || !(Date.now() <= end)) return false;
  tokenEnd = end;
  AppStore.dispatch(TolUserTokenSliceActions.onSetData({ responseData: token }));
  return true;
}

async function fetchToken() {
  const token = await new TaskTolPostToken().executeAsPromise();
  const fetched = dayjs().format(FETCH_TIME);
  tokenEnd = endOf(token, fetched);
  await Promise.all([
    TolToken.replaceInStorage(token).catch(() => {}),
    TolTokenExpiresDate.replaceInStorage({ dateFromLastServerRefresh: fetched }),
  ]);
}

const endOf = ({ expires_in }: { expires_in: number }, fetched: string) =>
  dayjs(fetched, FETCH_TIME).add(expires_in, "second").valueOf();

async function loadAfterLogin() {
  isLoadingAfterLogin = true;
  const [userData] = await Promise.all([
    new StoreUserRequest().executeAsPromise(),
    new SortOrdersRequest().executeAsPromise(),
  ]);
  AppStore.dispatch(TolUserDataReducerSliceActions.onSetUserData({ userData }));
  await Promise.all([
    TolMasterDataAndUser.saveIntoStorage(userData),
    storeLoginPort.setUserSelectedAddress(userData.deliveryAddresses),
  ]);
  await storeLoginPort.refreshShoppingCart(false).catch(() => {
    AppStore.dispatch(ShoppingCarReducerSliceActions.setInitialErrorState({ error: true }));
  });
}
