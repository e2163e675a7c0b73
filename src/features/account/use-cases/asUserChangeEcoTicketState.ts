import { userChannelsRepository } from "../data/userChannelsRepository";

const repositories = { userChannelsRepository };

export const asUserChangeEcoTicketState = (isActive: boolean, { userChannelsRepository } = repositories) =>
  userChannelsRepository.setEcoTicketState(isActive);
