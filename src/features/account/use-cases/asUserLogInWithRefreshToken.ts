import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { authRepository } from "../data/authRepository";
import { userRepository } from "../data/userRepository";
import { parseStoredUserEntityToUserEntity } from "../model/StoredUserEntity";
import { tokensOf } from "../services/LoginUtils";
import { reopenLogin } from "../services/loginRecord";
import { keepMember } from "../services/memberRecord";
import { registerKnownDevice } from "../services/registerDevice";
import { startGettingLoggedUserExtraInfos } from "../services/startGettingLoggedUserExtraInfos";

const { UserData, UserLogin } = OriginalStorageModel;
const repositories = { authRepository };

async function logIn(refreshToken: string, { authRepository }: typeof repositories) {
  const auth = await authRepository.getUserAuthByRefreshToken(refreshToken);
  // Stored at once, as the old token cannot be used again.
  const userLogin = await UserLogin.saveIntoStorage({ ...tokensOf(auth), userLogged: true });
  const storedMember = parseStoredUserEntityToUserEntity(await UserData.loadFromStorage());
  await registerKnownDevice(storedMember);
  const member = await userRepository.getUserData(auth.token).catch(() => undefined);

  AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin }));
  if (member) await keepMember(member);
  else AppStore.dispatch(UserSliceActions.updateUserData({ values: storedMember }));
  startGettingLoggedUserExtraInfos();
}

/** Logs a member in again who left a refresh token on the device, after the sensor's check. */
export const asUserLogInWithRefreshToken = (refreshToken: string, sources = repositories) =>
  reopenLogin(() => logIn(refreshToken, sources));
