import { TaskPutAppSocio } from "../api/memberCallsV2";
import { CommunicationChannelCode, EChanelCode } from "../model/ChannelOption";
import { EYesNo, yesNo } from "../model/EYesNo";

const { CORREO_ORDINARIO, EMAIL, SMS, ECO_TICKET } = CommunicationChannelCode;

/**
 * The member's channels at the new member service. There, "yes" closes a way to reach the member, but switches the eco
 * ticket on.
 */
export const userChannelsDatasource = {
  async setCommunicationChannel(codigoCanal: EChanelCode) {
    const isByPost = codigoCanal === EChanelCode.ORDINARY;
    const canales = [
      { codigo: CORREO_ORDINARIO, estado: yesNo(!isByPost) },
      { codigo: EMAIL, estado: yesNo(isByPost) },
      { codigo: SMS, estado: EYesNo.SI },
    ];
    await new TaskPutAppSocio({ canales }).executeAsPromise();
  },

  async setEcoTicketState(isEcoTicketActive: boolean) {
    const canales = [{ codigo: ECO_TICKET, estado: yesNo(isEcoTicketActive) }];
    await new TaskPutAppSocio({ canales }).executeAsPromise();
  },
};
