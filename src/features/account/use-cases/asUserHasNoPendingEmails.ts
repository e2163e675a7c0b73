import { userRepository } from "../data/userRepository";

/** Whether the member has confirmed every e-mail address that they gave. */
export async function asUserHasNoPendingEmails(repositories = { userRepository }) {
  const emails = await repositories.userRepository.getUserEmailPendents();
  return emails.length === 0;
}
