import { userChannelsRepository } from "../data/userChannelsRepository";
import type { EChanelCode } from "../model/EChanelCode";

const repositories = { userChannelsRepository };

export const asUserChangeCommunicationChannel = (codigoCanal: EChanelCode, { userChannelsRepository } = repositories) =>
  userChannelsRepository.setCommunicationChannel(codigoCanal);
