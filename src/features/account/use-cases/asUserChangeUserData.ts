import { userRepository } from "../data/userRepository";
import type { UserEntity } from "../model/UserEntity";

/** Saves the member as edited. */
export const asUserChangeUserData = (values: UserEntity, repositories = { userRepository }) =>
  repositories.userRepository.setNewUserdata(values);
