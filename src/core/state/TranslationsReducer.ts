import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { LabelTree } from "#/core/model/LabelTree";

/** The online store's label sets. */
interface TranslationsState {
  es: LabelTree;
  vl: LabelTree;
  /** The set selected last. */
  active: LabelTree;
}

export const TranslationsReducerInitialState: TranslationsState = { es: {}, vl: {}, active: {} };

const slice = createSlice({
  // `TolUserDataReducer` has the same name, and actions are told apart by it: the two must not share an action's name.
  name: "counter",
  initialState: TranslationsReducerInitialState,
  reducers: {
    onAddES(state, { payload }: PayloadAction<{ data: LabelTree }>) {
      state.es = payload.data;
    },
    onAddVL(state, { payload }: PayloadAction<{ data: LabelTree }>) {
      state.vl = payload.data;
    },
    onSelectTranslations(state, { payload }: PayloadAction<{ locale: string }>) {
      state.active = payload.locale === "es" ? state.es : state.vl;
    },
  },
});

export const TranslationsSliceActions = slice.actions;
export const TranslationsReducer = slice.reducer;
