import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { TaskTolGetUser } from "#/core/requests/storeUserCalls";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";

/** Loads the online store's user anew. */
export async function asUserUpdateOnlineStoreUserInfo() {
  const userData = await new TaskTolGetUser().makeSimplyCall();
  AppStore.dispatch(TolUserDataReducerSliceActions.onSetUserData({ userData }));
  await OriginalStorageModel.TolMasterDataAndUser.saveIntoStorage(userData);
  return userData;
}
