import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { AppStore } from "#/core/state/AppStore";
import { userChequesRepository } from "../data/userChequesRepository";
import { ChequesSliceActions } from "../model/ChequesReducer";
import type { UserChequeEntity, UserChequesHistory } from "../model/UserChequeEntity";

/** Loads the vouchers saved for the next purchase into the state. */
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

async function loadLastCheque({ getLastCheque } = userChequesRepository) {
  const lastCheque = await getLastCheque();
  AppStore.dispatch(ChequesSliceActions.onSetProcessingCheques({ isProcessing: lastCheque.isProcessing, lastCheque }));
}

const standOf = (cheque?: UserChequeEntity | null) => (cheque?.ncorof ? `${cheque.ncorof} ${cheque.isRedeemed}` : "");

/**
 * Whether the history and this month's voucher agree. Different screens load them, and in an app that stays open one of
 * them can be from before the voucher was issued, or spent.
 */
function isHistoryInStep() {
  const { chequesList, lastCheque } = AppStore.getState().ChequesReducer;
  return standOf(chequesList[0]) === standOf(lastCheque);
}

/** Loads this month's voucher, and then the history, if that has been loaded before and no longer agrees. */
export async function asUserUpdateMyNextCheque(repositories = { chequesRepository: userChequesRepository }) {
  await loadLastCheque(repositories.chequesRepository);
  const hasHistory = AppStore.getState().ChequesReducer.chequesList.length > 0;
  if (hasHistory && !isHistoryInStep()) repositories.chequesRepository.getCheques().catch(() => {});
}

/** Loads all vouchers for their screen, and then this month's one if the two do not agree. */
export async function loadVouchers(): Promise<void> {
  await asUserUpdateMyCheques();
  if (!isHistoryInStep()) await within(SIDE_SERVICE_MS, loadLastCheque()).catch(() => {});
}

/** Ends the loading state, however the load has ended: no more vouchers will come. */
export function endChequesLoading(): void {
  AppStore.dispatch(ChequesSliceActions.isChequesLoading({ isLoading: false }));
}
