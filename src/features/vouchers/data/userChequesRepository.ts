import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";

const { ChequesGuardados } = OriginalStorageModel;

/** The member's gift vouchers. */
export const userChequesRepository = {
  /** The numbers of the vouchers saved for the next purchase, in the order in which they were saved. */
  async getSelectedCheques(): Promise<string[]> {
    const { cheques } = await ChequesGuardados.loadFromStorage();
    return cheques.map(({ ncorof }) => ncorof);
  },

  async setSelectedCheques(numbers: string[]): Promise<void> {
    const cheques = numbers.map((ncorof) => ({ ncorof }));
    await ChequesGuardados.saveIntoStorage({ cheques });
    AppStore.dispatch(UserSliceActions.updateUserChequesGuardados({ chequesGuardados: cheques }));
  },
};
