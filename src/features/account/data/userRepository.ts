import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "../model/UserEntity";
import { userDatasource } from "./userDatasource";
import { userDatasourceV1 } from "./userDatasourceV1";

const datasources = { userDatasource, userDatasourceV1 };

const inUse = ({ userDatasource, userDatasourceV1 }: typeof datasources) =>
  RemoteConfig.getUseNewAPIVersion() ? userDatasource : userDatasourceV1;

/** The member at the member service in use. */
export const userRepository = {
  /** Takes the whole member and makes them the held one once the service has taken the changes. */
  async setNewUserdata(values: UserEntity, sources = datasources) {
    await inUse(sources).setNewUserdata(values);
    // A late answer does not bring back a member who has left.
    if (AppStore.getState().UserReducer.userData?.idSocio !== values.idSocio) return;
    AppStore.dispatch(UserSliceActions.updateUserData({ values }));
  },

  /** The e-mail addresses that wait for the member's confirmation; the old service asks for none. */
  async getUserEmailPendents({ userDatasource } = datasources) {
    return RemoteConfig.getUseNewAPIVersion() ? userDatasource.getUserEmailsPendents() : [];
  },

  /** Gets the member a new token of the online store, which tells the store what has changed. */
  loginTol: (sources = datasources) => inUse(sources).loginTol(),

  getUserData: (token: string, { userDatasource } = datasources) => userDatasource.getUserData(token),
};
