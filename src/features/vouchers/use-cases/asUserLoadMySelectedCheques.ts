import { userChequesRepository } from "../data/userChequesRepository";

/** Brings the vouchers saved for the next purchase back into the state. */
export async function asUserLoadMySelectedCheques(repositories = { userChequesRepository }): Promise<void> {
  const { getSelectedCheques, setSelectedCheques } = repositories.userChequesRepository;
  await setSelectedCheques(await getSelectedCheques());
}
