import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { TaskTolPostToken } from "#/core/requests/TaskTolPostToken";
import { TaskUpdateUserData } from "../api/memberCallsV1";
import type { UserEntity } from "../model/UserEntity";
import { parseUserEntityToV1UserPutRequest } from "./parseUserEntityToV1UserPutRequest";

/** The member at the old member service. */
export const userDatasourceV1 = {
  async setNewUserdata(entity: UserEntity) {
    const changes = parseUserEntityToV1UserPutRequest(entity);
    if (!Object.keys(changes).length) return;
    const { success } = await new TaskUpdateUserData(changes).executeAsPromise();
    if (success === false) throw EServiceErrorCodes.GENERIC_ERROR;
  },

  async getUserEmailsPendents(): Promise<string[]> {
    throw EServiceErrorCodes.NOT_AVAILABLE_IN_V1;
  },

  async loginTol() {
    await new TaskTolPostToken().executeAsPromise();
  },

  /** This service hands out no member for a token alone. */
  async getUserData(_token: string) {},
};
