import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

export const AppLoadingReducerInitialState = {
  /** A layer over the whole app takes every touch. */
  appIsLoading: false,
  /** The layer shows a spinner. Without it the layer cannot be seen. */
  showLoading: false,
};

const slice = createSlice({
  name: "AppLoadingReducer",
  initialState: AppLoadingReducerInitialState,
  reducers: {
    onChangeLoadingState(state, { payload }: PayloadAction<{ isLoading: boolean; showLoading?: boolean }>) {
      state.appIsLoading = payload.isLoading;
      state.showLoading = payload.showLoading === true;
    },
    onResetReducer: () => AppLoadingReducerInitialState,
  },
});

export const AppLoadingSliceActions = slice.actions;
export const AppLoadingReducer = slice.reducer;
