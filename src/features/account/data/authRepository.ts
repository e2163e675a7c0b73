import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { authDatasource } from "./authDatasource";
import { authDatasourceV1 } from "./authDatasourceV1";

const datasources = { authDatasource, authDatasourceV1 };

export const authRepository = {
  getLoginWebviewConfig({ authDatasource } = datasources) {
    if (!usesNewService()) throw new Error(EServiceErrorCodes.NOT_AVAILABLE_IN_V1);
    return authDatasource.getLoginWebviewConfig();
  },

  getUserAuthByCode: (code: string, { authDatasource } = datasources) => authDatasource.getUserAuthByCode(code),

  getUserAuthByRefreshToken: (refreshToken: string, { authDatasource } = datasources) =>
    authDatasource.getUserAuthByRefreshToken(refreshToken),

  setUserPassword: (password: string, { authDatasource, authDatasourceV1 } = datasources) =>
    usesNewService() ? authDatasource.setUserPassword(password) : authDatasourceV1.setUserPassword(password),
};
