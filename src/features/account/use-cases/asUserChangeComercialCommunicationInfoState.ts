import { userRepository } from "../data/userRepository";
import { changeMemberSetting, type UserRepositories } from "./changeMemberSetting";

/**
 * Refuses the club's commercial messages, or takes them again. At the new member service the latter takes the choice of
 * a channel.
 */
export const asUserChangeComercialCommunicationInfoState = (
  restringirInfo: boolean,
  repositories: UserRepositories = { userRepository },
) => changeMemberSetting({ restringirInfo }, repositories);
