import { isLoginOpen, type UserLogin } from "#/features/account/model/UserLogin";
import { AppStore, useAppSelector } from "./AppStore";

/** Whether a member is logged in: by the given record, else by the one in the state. */
export const isUserLogged = (userLogin?: UserLogin | null) =>
  isLoginOpen(userLogin ?? AppStore.getState().UserReducer.userLogin);

export const useIsUserLogged = () => isLoginOpen(useAppSelector((state) => state.UserReducer.userLogin));
