import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { heldMember } from "#/core/state/heldMember";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "../model/UserEntity";
import { changedFields } from "./changedFields";
import { userDatasource } from "./userDatasource";
import { userDatasourceV1 } from "./userDatasourceV1";

const datasources = { userDatasource, userDatasourceV1 };

const inUse = ({ userDatasource, userDatasourceV1 }: typeof datasources) =>
  usesNewService() ? userDatasource : userDatasourceV1;

/** The member at the member service in use. */
export const userRepository = {
  /** Saves what has changed of the member, and puts it into the state once the service has accepted it. */
  async setNewUserdata(values: UserEntity, sources = datasources) {
    const before = heldMember();
    await inUse(sources).setNewUserdata(values);
    const now = heldMember();
    // A late answer must not bring back a member who has logged out.
    if (!before || now?.idSocio !== values.idSocio) return;
    // Another change may have come through meanwhile: it stays.
    const datosPersonales = {
      ...now.datosPersonales,
      ...changedFields(before.datosPersonales, values.datosPersonales),
    };
    const configuracion = { ...now.configuracion, ...changedFields(before.configuracion, values.configuracion) };
    AppStore.dispatch(UserSliceActions.updateUserData({ values: { ...now, datosPersonales, configuracion } }));
  },

  /** The e-mail addresses that wait for the member's confirmation; the old service asks for none. */
  async getUserEmailPendents({ userDatasource } = datasources) {
    return usesNewService() ? userDatasource.getUserEmailsPendents() : [];
  },

  /** Gets a new token of the online store, by which the store learns what has changed. */
  loginTol: (sources = datasources) => inUse(sources).loginTol(),

  /** The token's member, or the one logged in. Fails when the service knows none. */
  getUserData: (token?: string, { userDatasource } = datasources) => userDatasource.getUserData(token),
};
