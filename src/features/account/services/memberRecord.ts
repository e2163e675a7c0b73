import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { parseUserEntityToStoredUserEntity } from "../model/StoredUserEntity";
import type { UserEntity } from "../model/UserEntity";

/** Puts the member into the state, and stores them on the device. */
export async function keepMember(member: UserEntity) {
  AppStore.dispatch(UserSliceActions.updateUserData({ values: member }));
  await OriginalStorageModel.UserData.saveIntoStorage(parseUserEntityToStoredUserEntity(member));
}
