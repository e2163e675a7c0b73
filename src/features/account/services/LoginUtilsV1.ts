import { md5 } from "js-md5";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { leaveBreadcrumb } from "#/platform/crashReporter";
import { getMemberWithVoucher, TaskGetUserData } from "../api/memberCallsV1";
import { type MemberLoginAnswer, TaskLogin } from "../api/TaskLogin";
import { parseRuviziV1UserToUserEntity } from "../model/parseRuviziV1UserToUserEntity";
import { getRuviziV1User, type RuviziV1User } from "../model/RuviziV1User";
import {
  updateUserExtraIdentificationType,
  updateUserLogInToken,
  userLoggedUsingExtraIdentification,
} from "./loginRecord";
import { logOutUser } from "./logOutUser";
import { openLogin } from "./openLogin";
import { registerDevice } from "./registerDevice";
import { restoreLogin } from "./restoreLogin";
import { startGettingLoggedUserExtraInfos } from "./startGettingLoggedUserExtraInfos";

const { GENERIC_ERROR, LOGIN_NEED_DOBLE_FACTOR_CODE, LOGIN_INCORRECT_DOBLE_FACTOR_CODE, LOGIN_ACCOUNT_BLOQUET } =
  EServiceErrorCodes;

function refusalOf({ data, message }: MemberLoginAnswer) {
  if (data?.code === 10) return { type: LOGIN_NEED_DOBLE_FACTOR_CODE, emailTo: data.emailTo };
  if (data?.code === 16) return { type: LOGIN_INCORRECT_DOBLE_FACTOR_CODE };
  if (data?.code === 429) return { type: LOGIN_ACCOUNT_BLOQUET };
  return message;
}

/** The member's login at the old member service: by document and password, for a day at a time. */
export const LoginUtilsV1 = {
  /**
   * Fails with the service's message, or with a value whose `type` says why. With `hashed` the password is given as its
   * digest.
   */
  async loginUser(login = "", password = "", code?: number, hashed = false) {
    const { login: lastLogin } = await OriginalStorageModel.UserLogin.loadFromStorage().catch(() => ({ login: "" }));
    // Removes what is left of another member first.
    if (lastLogin !== login) await logOutUser(true).catch(() => {});

    const digest = hashed || !password ? password : md5(password);
    leaveBreadcrumb("Encriptado");
    const answer = await new TaskLogin(login, digest, code).executeAsPromise();
    if (!answer) throw GENERIC_ERROR;
    const { success, data } = answer;
    if (!success || !data?.token) throw refusalOf(answer);
    leaveBreadcrumb("Login correcto");

    await registerDevice(parseRuviziV1UserToUserEntity(data));
    await LoginUtilsV1.storeLoginUser(login, digest, data);
    leaveBreadcrumb("Datos de usuario recuperados");
    startGettingLoggedUserExtraInfos();
    await within(SIDE_SERVICE_MS, new TaskGetUserData().executeAsPromise()).catch(() => {});
  },

  /** Starts without a sensor: the member has to agree again before one opens this login. */
  async storeLoginUser(login: string, passwordDigest: string, member?: RuviziV1User & { token: string }) {
    if (!member) throw GENERIC_ERROR;
    const password = passwordDigest ? { password: passwordDigest } : {};
    const userLogin = { login, ...password, token: member.token, loginDate: new Date(), userLogged: true };
    try {
      await openLogin(userLogin, parseRuviziV1UserToUserEntity(member), member);
    } catch (failure) {
      await logOutUser(true).catch(() => {});
      throw failure;
    }
  },

  loadLastUserLogIn: (strict = false) => restoreLogin(getMemberWithVoucher, strict),

  /** Loads the member anew. */
  async updateUser() {
    const member = getRuviziV1User(await new TaskGetUserData().executeAsPromise());
    if (!member) throw undefined;
    return parseRuviziV1UserToUserEntity(member);
  },

  userLoggedUsingExtraIdentification,
  updateUserExtraIdentificationType,
  updateUserLogInToken,
  logOutUser,
  startGettingLoggedUserExtraInfos,
};
