import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { heldMember } from "#/core/state/heldMember";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { EChanelCode } from "../model/ChannelOption";
import type { UserEntity } from "../model/UserEntity";
import { userChannelsDatasource } from "./userChannelsDatasource";
import { userChannelsDatasourceV1 } from "./userChannelsDatasourceV1";
import { userDatasourceV1 } from "./userDatasourceV1";

const datasources = { userChannelsDatasource, userChannelsDatasourceV1 };
const channelDatasources = { ...datasources, userDatasource: userDatasourceV1 };

function updateHeldSettings(changes: Partial<UserEntity["configuracion"]>) {
  const member = heldMember();
  if (!member) return;
  const configuracion = { ...member.configuracion, ...changes };
  AppStore.dispatch(UserSliceActions.updateUserDataPartial({ values: { configuracion } }));
}

/** How the club reaches the member, and in what form the receipts come. */
export const userChannelsRepository = {
  /** A member who chooses a channel takes commercial communications again. */
  async setCommunicationChannel(codigoCanal: EChanelCode, sources = channelDatasources) {
    const member = heldMember();
    if (!member) return;
    if (usesNewService()) {
      await sources.userChannelsDatasource.setCommunicationChannel(codigoCanal);
    } else {
      const configuracion = { ...member.configuracion, restringirInfo: false };
      await sources.userDatasource.setNewUserdata({ ...member, configuracion });
      await sources.userChannelsDatasourceV1.setCommunicationChannel(codigoCanal);
    }
    updateHeldSettings({ codigoCanal, restringirInfo: false });
  },

  async setEcoTicketState(isEcoTicketActive: boolean, sources = datasources) {
    const { userChannelsDatasource, userChannelsDatasourceV1 } = sources;
    const datasource = usesNewService() ? userChannelsDatasource : userChannelsDatasourceV1;
    await datasource.setEcoTicketState(isEcoTicketActive);
    updateHeldSettings({ isEcoTicketActive });
  },
};
