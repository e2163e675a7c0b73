import { type Dayjs, dayjs } from "#/core/model/dayjs";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { unlessMemberLeaves } from "#/core/state/session";
import { UserSliceActions } from "#/core/state/UserReducer";
import { ChequesSliceActions } from "../model/ChequesReducer";
import type { ActualChequeEntity, UserChequesHistory } from "../model/UserChequeEntity";
import { userChequeDatasource } from "./userChequeDatasource";
import { userChequeDatasourceV1 } from "./userChequeDatasourceV1";

const { ChequesGuardados, UserCheques } = OriginalStorageModel;

const datasources = { userChequeDatasource, userChequeDatasourceV1 };

const inUse = (sources: typeof datasources) =>
  usesNewService() ? sources.userChequeDatasource : sources.userChequeDatasourceV1;

const shownAsSaved = () => AppStore.getState().UserReducer.chequesGuardados;

/**
 * Loads the saved vouchers into the state. If the member saves or removes one meanwhile, that shows already and is
 * being stored, so they load again.
 */
async function showSelectedCheques(): Promise<void> {
  const before = shownAsSaved();
  const { cheques } = await unlessMemberLeaves(ChequesGuardados.loadFromStorage());
  if (shownAsSaved() !== before) return showSelectedCheques();
  const chequesGuardados = cheques.map(({ ncorof }) => ({ ncorof }));
  AppStore.dispatch(UserSliceActions.updateUserChequesGuardados({ chequesGuardados }));
}

async function changeSelectedCheques(change: (numbers: string[]) => string[]): Promise<void> {
  const changing = ChequesGuardados.changeInStorage(({ cheques }) => ({
    cheques: change(cheques.map(({ ncorof }) => ncorof)).map((ncorof) => ({ ncorof })),
  }));
  await unlessMemberLeaves(changing);
  await showSelectedCheques();
}

/** The voucher that was loaded last, for when the member service does not answer. */
async function getStoredCheque(): Promise<ActualChequeEntity | undefined> {
  const { ncorof, dateFrom, expirationDate, redemptionDate, ...stored } = await UserCheques.loadFromStorage();
  if (ncorof === undefined) return undefined;
  const cheque = {
    ...stored,
    ncorof,
    dateFrom: dayjs(dateFrom),
    expirationDate: expirationDate && dayjs(expirationDate),
    redemptionDate: redemptionDate && dayjs(redemptionDate),
  };
  return cheque as ActualChequeEntity;
}

let historyLoadedAt: Dayjs | undefined;

/** The member's gift vouchers, and the numbers of those saved for the next purchase. */
export const userChequesRepository = {
  /** Loads all vouchers, into the state too. */
  async getCheques(sources = datasources): Promise<UserChequesHistory> {
    const data = await inUse(sources).getCheques();
    historyLoadedAt = dayjs();
    AppStore.dispatch(ChequesSliceActions.addChequesRegalo({ data }));
    return data;
  },

  /** Whether the vouchers in the state were loaded on an earlier day: since then some may have been issued or spent. */
  isHistoryOld: () => historyLoadedAt !== undefined && !historyLoadedAt.isSame(dayjs(), "day"),

  /** Loads this month's voucher. */
  async getLastCheque(sources = datasources): Promise<ActualChequeEntity> {
    const loading = inUse(sources).getActualCheque();
    // If the member logs out meanwhile, the stored voucher may still be theirs, or already the next member's.
    const cheque = await unlessMemberLeaves(
      loading.catch(async (failure) => (await getStoredCheque()) ?? Promise.reject(failure)),
    );
    UserCheques.replaceInStorage(cheque).catch(() => {});
    return cheque;
  },

  getStoredCheque,

  /** In the order in which they were saved. */
  async getSelectedCheques(): Promise<string[]> {
    const { cheques } = await ChequesGuardados.loadFromStorage();
    return cheques.map(({ ncorof }) => ncorof);
  },

  changeSelectedCheques,
  setSelectedCheques: (numbers: string[]) => changeSelectedCheques(() => numbers),
  addSelectedCheque: (number: string) => changeSelectedCheques((numbers) => [...numbers, number]),

  async removeSelectedCheques(): Promise<void> {
    await ChequesGuardados.removeFromStorage();
    await showSelectedCheques();
  },
};
