import { useAppSelector } from "./AppStore";

/** The app's language. Components keep their `TR` texts when it changes, so the navigators mount the screens again. */
export const useAppLanguage = () => useAppSelector((state) => state.UserReducer.appLanguage);
