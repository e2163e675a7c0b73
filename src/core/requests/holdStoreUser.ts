import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { type TolUser, TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";

/** Puts the online store's user into the state at once, and stores it on the device. */
export function holdStoreUser(userData: TolUser) {
  AppStore.dispatch(TolUserDataReducerSliceActions.onSetUserData({ userData }));
  return OriginalStorageModel.TolMasterDataAndUser.saveIntoStorage(userData);
}
