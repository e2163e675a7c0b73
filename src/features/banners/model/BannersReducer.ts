/*
 * Keeps the loaded banners in the store, one list for each kind of place. Each setter replaces its
 * whole list with the payload, so nothing of the former answer stays, and the other lists are
 * untouched.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { BannerContentEntity } from "./BannerContentEntity";

interface BannersState {
  homeBanner: BannerContentEntity[];
  storeBanner: BannerContentEntity[];
  categoryBanner: BannerContentEntity[];
  groupBanner: BannerContentEntity[];
  landingBanner: BannerContentEntity[];
  boundlesBanner: BannerContentEntity[];
}

/**
 * Empty lists instead of undefined let selectors call find before anything is loaded.
 */
export const BannersInitialState: BannersState = {
  homeBanner: [],
  storeBanner: [],
  categoryBanner: [],
  groupBanner: [],
  landingBanner: [],
  boundlesBanner: [],
};

type BannerAction = PayloadAction<{ banner: BannerContentEntity[] }>;

const slice = createSlice({
  name: "BannersReducer",
  initialState: BannersInitialState,
  reducers: {
    // Assigning to the state is allowed here, as createSlice runs reducers on an Immer draft.
    setHomeBanner(state, { payload }: BannerAction) {
      state.homeBanner = payload.banner;
    },
    setStoreBanner(state, { payload }: BannerAction) {
      state.storeBanner = payload.banner;
    },
    setCategoryBanner(state, { payload }: BannerAction) {
      state.categoryBanner = payload.banner;
    },
    setGroupBanner(state, { payload }: BannerAction) {
      state.groupBanner = payload.banner;
    },
    setLandingBanner(state, { payload }: BannerAction) {
      state.landingBanner = payload.banner;
    },
    setBoundlesBanner(state, { payload }: BannerAction) {
      state.boundlesBanner = payload.banner;
    },
    // Returning a value replaces the whole state, so all lists are emptied at once.
    onResetReducer: () => BannersInitialState,
  },
});

export const BannersSliceActions = slice.actions;
export const BannersReducer = slice.reducer;
