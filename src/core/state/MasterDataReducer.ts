import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

export enum NFCStatus {
  ON = "on",
  TURNING_ON = "turning_on",
  OFF = "off",
  TURNING_OFF = "turning_off",
}

/** What the device can do, and the prompts already shown. */
interface MasterDataState {
  /** Empty without a biometric sensor. */
  deviceBiometryType: string;
  supportsNFC: boolean;
  nfcStatus: NFCStatus;
  chooseFavoritesProductsModalShownDate: Date | string | null;
  settingsNfcEnabledHasBeenShown: boolean;
  settingsExtraIdentificationHasBeenShown: boolean;
}

export const MasterDataReducerInitialState: MasterDataState = {
  deviceBiometryType: "",
  supportsNFC: false,
  nfcStatus: NFCStatus.OFF,
  chooseFavoritesProductsModalShownDate: null,
  settingsNfcEnabledHasBeenShown: false,
  settingsExtraIdentificationHasBeenShown: false,
};

const slice = createSlice({
  name: "masterDataReducer",
  initialState: MasterDataReducerInitialState,
  reducers: {
    updateDeviceBiometryType(state, { payload }: PayloadAction<{ type: string }>) {
      state.deviceBiometryType = payload.type;
    },
    updateNfcSupport(state, { payload }: PayloadAction<{ supports: boolean }>) {
      state.supportsNFC = payload.supports;
    },
    manageNfcStatus(state, { payload }: PayloadAction<{ status: NFCStatus }>) {
      state.nfcStatus = payload.status;
    },
    updateShownModalDates(
      state,
      { payload }: PayloadAction<{ dates: { chooseFavoritesProducts?: Date | string | null } }>,
    ) {
      state.chooseFavoritesProductsModalShownDate = payload.dates.chooseFavoritesProducts ?? null;
    },
    updateSettingsState(
      state,
      {
        payload: { settings },
      }: PayloadAction<{
        settings: { settingsNfcEnabledHasBeenShown?: boolean; settingsExtraIdentificationHasBeenShown?: boolean };
      }>,
    ) {
      state.settingsNfcEnabledHasBeenShown = settings.settingsNfcEnabledHasBeenShown ?? false;
      state.settingsExtraIdentificationHasBeenShown = settings.settingsExtraIdentificationHasBeenShown ?? false;
    },
    updateExtraIdentificationModalAsShown(state) {
      state.settingsExtraIdentificationHasBeenShown = true;
    },
    updateNfcModalAsShown(state) {
      state.settingsNfcEnabledHasBeenShown = true;
    },
    /** Only the prompts begin again: what the device can do stays the same for the next member. */
    resetReducerLogOut(state) {
      state.settingsExtraIdentificationHasBeenShown = false;
      state.settingsNfcEnabledHasBeenShown = false;
      state.chooseFavoritesProductsModalShownDate = null;
    },
  },
});

export const MasterDataSliceActions = slice.actions;
export const MasterDataReducer = slice.reducer;
