import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

interface MaintenanceData {
  /** The app is closed for this device. */
  maintenance: boolean;
  maintenanceEs: string;
  maintenanceVa: string;
  /** Ids of the devices that may go on. */
  maintenanceWhitelist: string[];
}

export const GeneralReducerInitialState: { maintenanceData: MaintenanceData } = {
  maintenanceData: { maintenance: false, maintenanceEs: "", maintenanceVa: "", maintenanceWhitelist: [] },
};

const slice = createSlice({
  name: "GeneralReducer",
  initialState: GeneralReducerInitialState,
  reducers: {
    updateMaintenanceMode(state, { payload }: PayloadAction<{ list: MaintenanceData }>) {
      state.maintenanceData = payload.list;
    },
    onResetReducer: () => GeneralReducerInitialState,
  },
});

export const GeneralSliceActions = slice.actions;
export const GeneralReducer = slice.reducer;
