import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { TaskGetAppSocio } from "../api/memberCallsV2";
import { parseRuviziV2UserToUserEntity } from "../model/parseRuviziV2UserToUserEntity";
import { parseUserEntityToStoredUserEntity } from "../model/StoredUserEntity";
import type { UserEntity } from "../model/UserEntity";

/** Gets the member from the new member service: the token's, or the one logged in. */
export async function fetchMember(token?: string): Promise<UserEntity> {
  const { total, data } = await new TaskGetAppSocio(token).executeAsPromise();
  if (!total) throw undefined;
  return parseRuviziV2UserToUserEntity(data);
}

export async function keepMember(member: UserEntity) {
  AppStore.dispatch(UserSliceActions.updateUserData({ values: member }));
  await OriginalStorageModel.UserData.saveIntoStorage(parseUserEntityToStoredUserEntity(member));
}
