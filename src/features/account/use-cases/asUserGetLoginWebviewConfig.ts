import { authRepository } from "../data/authRepository";

const repositories = { authRepository };

/** The addresses of the identity provider's login page. */
export const asUserGetLoginWebviewConfig = ({ authRepository } = repositories) =>
  authRepository.getLoginWebviewConfig();
