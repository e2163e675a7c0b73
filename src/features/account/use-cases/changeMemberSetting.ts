import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { AppStore } from "#/core/state/AppStore";
import type { userRepository } from "../data/userRepository";
import type { UserEntity } from "../model/UserEntity";

export type UserRepositories = { userRepository: typeof userRepository };

/** Saves the held member with other settings. */
export async function changeMemberSetting(
  settings: Partial<UserEntity["configuracion"]>,
  { userRepository }: UserRepositories,
) {
  const { userData } = AppStore.getState().UserReducer;
  if (!userData) throw EServiceErrorCodes.GENERIC_ERROR;
  await userRepository.setNewUserdata({ ...userData, configuracion: { ...userData.configuracion, ...settings } });
}
