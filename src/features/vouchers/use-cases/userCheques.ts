import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { AppStore } from "#/core/state/AppStore";
import { userChequesRepository } from "../data/userChequesRepository";
import { ChequesSliceActions } from "../model/ChequesReducer";
import type { UserChequeEntity, UserChequesHistory } from "../model/UserChequeEntity";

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

async function loadLastCheque({ getLastCheque } = userChequesRepository) {
  const lastCheque = await getLastCheque();
  AppStore.dispatch(ChequesSliceActions.onSetProcessingCheques({ isProcessing: lastCheque.isProcessing, lastCheque }));
}

const standOf = (cheque?: UserChequeEntity | null) => (cheque?.ncorof ? `${cheque.ncorof} ${cheque.isRedeemed}` : "");

/**
 * Whether the history begins with this month's voucher as it stands. Each is loaded by other screens: in an app that stays
 * open one of them can be from before the voucher came, or before it was spent.
 */
function isHistoryInStep() {
  const { chequesList, lastCheque } = AppStore.getState().ChequesReducer;
  return standOf(chequesList[0]) === standOf(lastCheque);
}

/** Loads this month's voucher. A history that is held already follows it. */
export async function asUserUpdateMyNextCheque(repositories = { chequesRepository: userChequesRepository }) {
  await loadLastCheque(repositories.chequesRepository);
  const hasHistory = AppStore.getState().ChequesReducer.chequesList.length > 0;
  if (hasHistory && !isHistoryInStep()) repositories.chequesRepository.getCheques().catch(() => {});
}

/** Loads all vouchers for the screen that shows them below this month's, which follows them. */
export async function loadVouchers(): Promise<void> {
  await asUserUpdateMyCheques();
  if (!isHistoryInStep()) await within(SIDE_SERVICE_MS, loadLastCheque()).catch(() => {});
}

/** For whoever waits for vouchers: there are no more to come, however the load ended. */
export function endChequesLoading(): void {
  AppStore.dispatch(ChequesSliceActions.isChequesLoading({ isLoading: false }));
}
