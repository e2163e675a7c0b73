import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { TolUserCoupon } from "#/features/offers/model/TolUserCoupon";
import type { UserChequeEntity, UserChequesHistory } from "./UserChequeEntity";

/** The member's gift vouchers. */
interface ChequesState {
  chequesList: UserChequeEntity[];
  /** The vouchers' coupons in the online store, by their codes. */
  tolCheques: Record<string, TolUserCoupon>;
  /** This month's voucher. */
  lastCheque: UserChequeEntity | null;
  totalAhorrado: number;
  totalCheques: number;
  /** The member service still prepares the month's vouchers. */
  processingCheques: boolean;
  loadingCheques: boolean;
}

export const ChequesReducerInitialState: ChequesState = {
  chequesList: [],
  tolCheques: {},
  lastCheque: null,
  totalAhorrado: 0,
  totalCheques: 0,
  processingCheques: false,
  loadingCheques: true,
};

const slice = createSlice({
  name: "ChequesReducer",
  initialState: ChequesReducerInitialState,
  reducers: {
    addChequesRegalo(state, { payload: { data } }: PayloadAction<{ data: UserChequesHistory }>) {
      state.chequesList = data.cheques;
      state.totalAhorrado = data.totalSaved;
      state.totalCheques = data.cheques.length;
      state.processingCheques = data.procesando;
    },
    addChequesTol(state, { payload }: PayloadAction<{ response: Record<string, TolUserCoupon> }>) {
      state.tolCheques = payload.response;
    },
    isChequesLoading(state, { payload }: PayloadAction<{ isLoading: boolean }>) {
      state.loadingCheques = payload.isLoading;
    },
    onSetProcessingCheques(
      state,
      { payload }: PayloadAction<{ isProcessing?: boolean; lastCheque?: UserChequeEntity | null }>,
    ) {
      state.processingCheques = payload.isProcessing === true;
      state.lastCheque = payload.lastCheque ?? null;
    },
    /** This month's voucher stays. */
    onResetReducer: ({ lastCheque }) => ({ ...ChequesReducerInitialState, lastCheque }),
  },
});

export const ChequesSliceActions = slice.actions;
export const ChequesReducer = slice.reducer;
