import type { AppChannel } from "../api/memberCallsV2";
import type { ChannelList } from "../model/ChannelOption";
import { CommunicationChannelCode, EChanelCode } from "../model/ChannelOption";

/** Gives the new member service's channels the form in which the old one lists them. */
export const newChannelsToOldCommChannel = (channels: AppChannel[]): ChannelList => ({
  success: true,
  message: "",
  data: {
    success: true,
    message: "",
    data: channels.map(({ codigo, nombre_es, nombre_va }) => ({
      codcan: codigo === CommunicationChannelCode.CORREO_ORDINARIO ? EChanelCode.ORDINARY : EChanelCode.ONLINE,
      desc30: nombre_es,
      desc30_va: nombre_va,
    })),
  },
});
