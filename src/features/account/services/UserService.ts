import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { TaskGetAppCanales } from "../api/memberCallsV2";
import { newChannelsToOldCommChannel } from "../data/newChannelsToOldCommChannel";
import { CommunicationChannelCode } from "../model/ChannelOption";
import { UserServiceOld } from "./UserServiceOld";

const { CORREO_ORDINARIO, EMAIL } = CommunicationChannelCode;

const userService = {
  /** The channels that the member can choose from. */
  async getUserCommunicationChannel() {
    if (!usesNewService()) return UserServiceOld.getInstance().getUserCommunicationChannel();
    const { data } = await new TaskGetAppCanales().executeAsPromise();
    return newChannelsToOldCommChannel(data.filter(({ codigo }) => [CORREO_ORDINARIO, EMAIL].includes(codigo)));
  },

  /** With the new member service the identity provider's page does this. */
  async resetPassword(mail: string) {
    if (!usesNewService()) await UserServiceOld.getInstance().resetPassword(mail);
  },
};

export const UserService = { getInstance: () => userService };
