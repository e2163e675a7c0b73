import { useAppSelector } from "#/core/state/AppStore";

/** The member's quick list. */
export const useDefaultSmartList = () => useAppSelector((state) => state.SmartListReducer.defaultList);
