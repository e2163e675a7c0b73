import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

/** Coupon codes saved for use in a store: true while saved, false once taken back. */
export const CouponsSavedReducerInitialState: { coupons: Record<string, boolean> } = { coupons: {} };

const slice = createSlice({
  name: "CouponsSavedReducer",
  initialState: CouponsSavedReducerInitialState,
  reducers: {
    addCoupon(state, { payload }: PayloadAction<{ id: string }>) {
      state.coupons[payload.id] = true;
    },
    removeCoupon(state, { payload }: PayloadAction<{ id: string }>) {
      state.coupons[payload.id] = false;
    },
    resetReducer: () => CouponsSavedReducerInitialState,
  },
});

export const CouponsSavedSliceActions = slice.actions;
export const CouponsSavedReducer = slice.reducer;
