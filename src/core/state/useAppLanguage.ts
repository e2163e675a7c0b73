import { useAppSelector } from "./AppStore";

/** The app's language. Whoever calls it draws again when the language changes, its `TR` texts with it. */
export const useAppLanguage = () => useAppSelector((state) => state.UserReducer.appLanguage);
