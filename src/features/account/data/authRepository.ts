import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { authDatasource } from "./authDatasource";
import { authDatasourceV1 } from "./authDatasourceV1";

const datasources = { authDatasource, authDatasourceV1 };

export const authRepository = {
  getLoginWebviewConfig({ authDatasource } = datasources) {
    if (!RemoteConfig.getUseNewAPIVersion()) throw new Error(EServiceErrorCodes.NOT_AVAILABLE_IN_V1);
    return authDatasource.getLoginWebviewConfig();
  },

  getUserAuthByCode: (code: string, { authDatasource } = datasources) => authDatasource.getUserAuthByCode(code),

  getUserAuthByRefreshToken: (refreshToken: string, { authDatasource } = datasources) =>
    authDatasource.getUserAuthByRefreshToken(refreshToken),

  setUserPassword: (password: string, { authDatasource, authDatasourceV1 } = datasources) =>
    RemoteConfig.getUseNewAPIVersion()
      ? authDatasource.setUserPassword(password)
      : authDatasourceV1.setUserPassword(password),
};
