import { configureStore, Tuple } from "@reduxjs/toolkit";
import { useDispatch, useSelector } from "react-redux";
import { connectLanguageToState } from "#/i18n/locale";
import { rootReducer } from "./rootReducer";
import { stateListeners } from "./stateListeners";
import { UserSliceActions } from "./UserReducer";

export type { RootState } from "./rootReducer";

/** Everything that the app's screens and services share, including dates and whole answers of the back ends. */
export const AppStore = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(stateListeners),
  devTools: false,
});

connectLanguageToState((lang) => AppStore.dispatch(UserSliceActions.updateUserLanguage({ lang })));

export const useAppSelector = useSelector.withTypes<ReturnType<typeof AppStore.getState>>();
export const useAppDispatch = useDispatch.withTypes<typeof AppStore.dispatch>();
