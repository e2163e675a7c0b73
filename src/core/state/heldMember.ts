import { AppStore, useAppSelector } from "./AppStore";

/** The code of the member in the state; undefined for a visitor. */
export const memberCode = () => AppStore.getState().UserReducer.userData?.codigoSocio;

/** The member; nobody for a visitor. */
export const useUserData = () => useAppSelector(({ UserReducer }) => UserReducer.userData);
