import { useAppSelector } from "./AppStore";

/** The member; nobody for a visitor. */
export const useUserData = () => useAppSelector(({ UserReducer }) => UserReducer.userData);
