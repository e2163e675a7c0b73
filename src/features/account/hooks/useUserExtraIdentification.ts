import { useAppSelector } from "#/core/state/AppStore";

/** The sensor that opens the member's login; empty for none. */
export const useUserExtraIdentification = () =>
  useAppSelector((state) => state.UserReducer.userLogin.extraIdentification);
