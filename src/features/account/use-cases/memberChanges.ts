import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { heldMember } from "#/core/state/heldMember";
import { authRepository } from "../data/authRepository";
import { userChannelsRepository } from "../data/userChannelsRepository";
import { userRepository } from "../data/userRepository";
import type { EChanelCode } from "../model/ChannelOption";
import type { UserEntity } from "../model/UserEntity";

/** Saves the member as edited. */
export const asUserChangeUserData = (values: UserEntity, repositories = { userRepository }) =>
  repositories.userRepository.setNewUserdata(values);

/** Saves the held member with other settings. */
async function changeMemberSetting(
  settings: Partial<UserEntity["configuracion"]>,
  repositories: { userRepository: typeof userRepository },
) {
  const member = heldMember();
  if (!member) throw EServiceErrorCodes.GENERIC_ERROR;
  await asUserChangeUserData({ ...member, configuracion: { ...member.configuracion, ...settings } }, repositories);
}

/**
 * Refuses the club's commercial messages, or accepts them again. With the new member service, choosing a channel
 * accepts them.
 */
export const asUserChangeComercialCommunicationInfoState = (
  restringirInfo: boolean,
  repositories = { userRepository },
) => changeMemberSetting({ restringirInfo }, repositories);

/** Lets the club analyse what the member buys, or no longer. */
export const asUserChangeSegmentationState = (
  isInfoSegmentationRestrained: boolean,
  repositories = { userRepository },
) => changeMemberSetting({ isInfoSegmentationRestrained }, repositories);

/** Lets customer support act in the member's name, or no longer. */
export async function asUserChangeCustomerSupportState(
  isConectarEnNombreActive: boolean,
  repositories = { userRepository },
) {
  await changeMemberSetting({ isConectarEnNombreActive }, repositories);
  repositories.userRepository.loginTol().catch(() => {});
}

export const asUserChangeCommunicationChannel = (codigoCanal: EChanelCode, repositories = { userChannelsRepository }) =>
  repositories.userChannelsRepository.setCommunicationChannel(codigoCanal);

export const asUserChangeEcoTicketState = (isActive: boolean, repositories = { userChannelsRepository }) =>
  repositories.userChannelsRepository.setEcoTicketState(isActive);

export const asUserChangeMyPassword = (newPassword: string, repositories = { authRepository }) =>
  repositories.authRepository.setUserPassword(newPassword);

/** Whether the member has confirmed every e-mail address that they gave. */
export async function asUserHasNoPendingEmails(repositories = { userRepository }) {
  const emails = await repositories.userRepository.getUserEmailPendents();
  return emails.length === 0;
}
