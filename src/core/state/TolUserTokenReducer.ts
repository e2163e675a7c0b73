import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

/** The online store's token. Lifetimes are in seconds. */
export interface TolUserToken {
  refresh_expires_in: number;
  access_token: string;
  expires_in: number;
  refresh_token: string;
  session_state: string;
  token_type: string;
  /** The store's user, read from the token. */
  tolUserId: string;
}

export const TolUserTokenReducerInitialState: TolUserToken = {
  refresh_expires_in: -1,
  access_token: "",
  expires_in: 0,
  refresh_token: "",
  session_state: "",
  token_type: "",
  tolUserId: "",
};

const slice = createSlice({
  name: "TolUserTokenReducer",
  initialState: TolUserTokenReducerInitialState,
  reducers: {
    onSetData: (_state, { payload: { responseData } }: PayloadAction<{ responseData: TolUserToken }>) => ({
      refresh_expires_in: responseData.refresh_expires_in,
      access_token: responseData.access_token,
      expires_in: responseData.expires_in,
      refresh_token: responseData.refresh_token,
      session_state: responseData.session_state,
      token_type: responseData.token_type,
      tolUserId: responseData.tolUserId,
    }),
    onResetReducer: () => TolUserTokenReducerInitialState,
  },
});

export const TolUserTokenSliceActions = slice.actions;
export const TolUserTokenReducer = slice.reducer;
