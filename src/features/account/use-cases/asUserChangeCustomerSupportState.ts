import { userRepository } from "../data/userRepository";
import { changeMemberSetting, type UserRepositories } from "./changeMemberSetting";

/** Lets customer support act in the member's name, or no longer. */
export async function asUserChangeCustomerSupportState(
  isConectarEnNombreActive: boolean,
  repositories: UserRepositories = { userRepository },
) {
  await changeMemberSetting({ isConectarEnNombreActive }, repositories);
  repositories.userRepository.loginTol().catch(() => {});
}
