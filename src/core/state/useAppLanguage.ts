import { useAppSelector } from "./AppStore";

/** The app's language. Compiled components keep their `TR` texts: the navigators draw screens anew when it changes. */
export const useAppLanguage = () => useAppSelector((state) => state.UserReducer.appLanguage);
