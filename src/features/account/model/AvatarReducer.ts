import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

/** The avatars that a member can choose from. */
export enum EAvatarCode {
  COOL_ORANGE = 0,
  SHAME_GRAPE = 1,
  NERD_CHERRY = 2,
  PARTY_CUCUMBER = 3,
  SELF_CONFIDENT_TOMATO = 4,
  FRIENDLY_BROCCOLI = 5,
  HAPPY_COOKIE = 6,
  FAT_MEAT = 7,
  QUIET_CHEF_HAT = 8,
  INTERESTED_MITTEN = 9,
  CONFUSED_CASSEROLE = 10,
  CARELESS_PIE = 11,
}

export const AvatarReducerInitialState: { avatar?: EAvatarCode } = { avatar: undefined };

const slice = createSlice({
  name: "AvatarReducer",
  initialState: AvatarReducerInitialState,
  reducers: {
    onChangeAvatar(state, { payload }: PayloadAction<{ item: EAvatarCode }>) {
      state.avatar = payload.item;
    },
    onResetReducer: () => AvatarReducerInitialState,
  },
});

export const AvatarSliceActions = slice.actions;
export const AvatarReducer = slice.reducer;
