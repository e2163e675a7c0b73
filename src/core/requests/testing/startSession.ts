import { dayjs } from "#/core/model/dayjs";
import { fillSessionPort } from "#/core/ports/sessionPort";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { TolUserTokenSliceActions } from "#/core/state/TolUserTokenReducer";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { getAllKeys, removeItem } from "#/platform/secureStore";
import type { Backend } from "../../../../dev-backend/createBackend";
import { createToken } from "../../../../dev-backend/members";
import type { Member } from "../../../../dev-backend/world/members";

type Who = {
  /** By default the first member of the dev-backend's world. */
  member?: Member;
  /** Whether the new member service is in use. */
  onNewService?: boolean;
  isVisitor?: boolean;
  /** Whether the member's token has expired. */
  isStale?: boolean;
};

/**
 * Starts with an empty device, as a member of the dev-backend's world or as a visitor. Returns the mocks of the login
 * functions that requests call.
 */
export async function startSession(
  backend: Backend,
  { member = backend.world.members[0], onNewService = false, isVisitor, isStale }: Who = {},
) {
  for (const key of await getAllKeys()) await removeItem(key);
  await OriginalStorageModel.EnvText.saveIntoStorage({ useV2: onNewService });
  await RemoteConfig.updateValues(0);

  const newToken = () => createToken(onNewService ? "access" : "daily", member.id, 3600);
  const logIn = () => {
    const now = dayjs();
    const userLogin = {
      login: member.document,
      password: member.passwordDigest,
      userLogged: true,
      token: newToken(),
      refresh_token: createToken("refresh", member.id, 3600),
      loginDate: now.subtract(isStale ? 1 : 0, "day").toDate(),
      tokenDateExpires: now.add(isStale ? -1 : 1, "hour").toDate(),
    };
    const userData = { codigoSocio: member.code, datosPersonales: { documentoIdentidad: member.document } };
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin }));
    AppStore.dispatch(UserSliceActions.updateUserData({ values: userData as UserEntity }));
  };
  const logOut = () => {
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin: {} }));
    AppStore.dispatch(UserSliceActions.updateUserData({}));
    AppStore.dispatch(TolUserTokenSliceActions.onResetReducer());
  };
  logOut();
  if (!isVisitor) logIn();

  const session = {
    logIn: jest.fn(async () => ({ success: 1, data: { token: newToken() } })),
    refreshToken: jest.fn(async () => ({ token: newToken() })),
    updateUserLogInToken: (token: string) => {
      AppStore.dispatch(UserSliceActions.updateUserToken({ token, newDate: new Date() }));
    },
    logOutUser: jest.fn(async () => logOut()),
  };
  fillSessionPort(session);
  return session;
}
