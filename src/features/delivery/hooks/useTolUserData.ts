import { useAppSelector } from "#/core/state/AppStore";

/** The online store's user, with the delivery address and zone in force. */
export const useTolUserData = () => useAppSelector((state) => state.TolUserDataReducer);
