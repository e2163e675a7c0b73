import { authRepository } from "../data/authRepository";

const repositories = { authRepository };

export const asUserChangeMyPassword = (newPassword: string, { authRepository } = repositories) =>
  authRepository.setUserPassword(newPassword);
