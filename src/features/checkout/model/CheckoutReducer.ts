import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

/** In the state, and not in the summary, because a payment goes on when the member closes the summary. */
interface CheckoutState {
  isPlacingOrder: boolean;
}

export const CheckoutReducerInitialState: CheckoutState = { isPlacingOrder: false };

const slice = createSlice({
  name: "CheckoutReducer",
  initialState: CheckoutReducerInitialState,
  reducers: {
    onPlacingOrder(state, { payload }: PayloadAction<boolean>) {
      state.isPlacingOrder = payload;
    },
    onResetReducer: () => CheckoutReducerInitialState,
  },
});

export const CheckoutSliceActions = slice.actions;
export const CheckoutReducer = slice.reducer;
