import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { TaskTolPostToken } from "#/core/requests/TaskTolPostToken";
import { TaskGetAppSocio, TaskGetUserPendentEmails, TaskPutAppSocio } from "../api/memberCallsV2";
import { parseRuviziV2UserToUserEntity } from "../model/parseRuviziV2UserToUserEntity";
import type { UserEntity } from "../model/UserEntity";
import { parseUserEntityToV2PutUserRequest } from "./parseUserEntityToV2PutUserRequest";

/** The member at the new member service. */
export const userDatasource = {
  async setNewUserdata(entity: UserEntity) {
    await new TaskPutAppSocio(parseUserEntityToV2PutUserRequest(entity)).executeAsPromise();
  },

  async getUserEmailsPendents() {
    try {
      const { data } = await new TaskGetUserPendentEmails().executeAsPromise();
      return data.pending_emails.map(({ value }) => value);
    } catch {
      throw EServiceErrorCodes.GENERIC_ERROR;
    }
  },

  async loginTol() {
    await new TaskTolPostToken().executeAsPromise();
  },

  async getUserData(token?: string) {
    const { total, data } = await new TaskGetAppSocio(token).executeAsPromise();
    if (!total) throw undefined;
    return parseRuviziV2UserToUserEntity(data);
  },
};
