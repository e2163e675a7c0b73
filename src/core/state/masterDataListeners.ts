import type { TypedStartListening } from "@reduxjs/toolkit";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { MasterDataSliceActions } from "./MasterDataReducer";
import type { RootState } from "./rootReducer";

const { Settings } = OriginalStorageModel;

/** Stores which prompts were shown, so that they do not come again after a restart. */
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
