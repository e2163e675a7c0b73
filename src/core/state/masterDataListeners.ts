import type { TypedStartListening } from "@reduxjs/toolkit";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { MasterDataSliceActions } from "./MasterDataReducer";
import type { RootState } from "./rootReducer";

const { Settings } = OriginalStorageModel;

/** Prompts that are shown once stay away after a restart too. */
export function listenToMasterData(startListening: TypedStartListening<RootState>) {
  startListening({
    actionCreator: MasterDataSliceActions.updateExtraIdentificationModalAsShown,
    effect() {
      Settings.saveIntoStorage({ settingsExtraIdentificationHasBeenShown: true }).catch(() => {});
    },
  });

  startListening({
    actionCreator: MasterDataSliceActions.updateNfcModalAsShown,
    effect() {
      Settings.saveIntoStorage({ settingsNfcEnabledHasBeenShown: true }).catch(() => {});
    },
  });
}
