import { userRepository } from "../data/userRepository";
import { changeMemberSetting, type UserRepositories } from "./changeMemberSetting";

/** Lets the club analyse what the member buys, or no longer. */
export const asUserChangeSegmentationState = (
  isInfoSegmentationRestrained: boolean,
  repositories: UserRepositories = { userRepository },
) => changeMemberSetting({ isInfoSegmentationRestrained }, repositories);
