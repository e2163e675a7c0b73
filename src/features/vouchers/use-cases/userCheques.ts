import { AppStore } from "#/core/state/AppStore";
import { userChequesRepository } from "../data/userChequesRepository";
import { ChequesSliceActions } from "../model/ChequesReducer";
import type { UserChequesHistory } from "../model/UserChequeEntity";

/** Brings the vouchers saved for the next purchase back into the state. */
export async function asUserLoadMySelectedCheques(repositories = { userChequesRepository }): Promise<void> {
  await repositories.userChequesRepository.changeSelectedCheques((numbers) => numbers);
}

/** Loads all vouchers. Of those saved for the next purchase, the spent ones are forgotten. */
export async function asUserUpdateMyCheques(repositories = { userChequesRepository }): Promise<UserChequesHistory> {
  const history = await repositories.userChequesRepository.getCheques();
  const open = history.cheques.filter(({ redemptionDate }) => !redemptionDate).map(({ ncorof }) => ncorof);
  await repositories.userChequesRepository.changeSelectedCheques((numbers) =>
    numbers.filter((number) => open.includes(number)),
  );
  return history;
}

/** Loads this month's voucher. */
export async function asUserUpdateMyNextCheque(repositories = { chequesRepository: userChequesRepository }) {
  const lastCheque = await repositories.chequesRepository.getLastCheque();
  AppStore.dispatch(ChequesSliceActions.onSetProcessingCheques({ isProcessing: lastCheque.isProcessing, lastCheque }));
}

/** For whoever waits for vouchers: there are no more to come, however the load ended. */
export function endChequesLoading(): void {
  AppStore.dispatch(ChequesSliceActions.isChequesLoading({ isLoading: false }));
}
