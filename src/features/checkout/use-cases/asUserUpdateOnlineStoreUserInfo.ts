import { holdStoreUser } from "#/core/requests/holdStoreUser";
import { TaskTolGetUser } from "#/core/requests/storeUserCalls";

/** Loads the online store's user again, and gives it. */
export async function asUserUpdateOnlineStoreUserInfo() {
  const userData = await new TaskTolGetUser().makeSimplyCall();
  await holdStoreUser(userData);
  return userData;
}
