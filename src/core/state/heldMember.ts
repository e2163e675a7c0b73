import { AppStore, useAppSelector } from "./AppStore";

/** The member who is logged in; undefined for a visitor. */
export const heldMember = () => AppStore.getState().UserReducer.userData;
export const useUserData = () => useAppSelector(({ UserReducer }) => UserReducer.userData);

/** The member's code; undefined for a visitor, and while a sign-up is being processed. */
export const memberCode = () => heldMember()?.codigoSocio;

/**
 * By which the device keeps notes for each of its members, "" for a visitor. It is the number of the identity document,
 * as a new member gets the member code only some days after signing up.
 */
export const memberKey = () => heldMember()?.datosPersonales.documentoIdentidad ?? "";

/** The id of the member's user in the online store; empty without a login there. */
export const storeUserId = () => AppStore.getState().TolUserTokenReducer.tolUserId;

/** Whether the online store has told who the member is there. */
export const isUserLoginInTol = () => Boolean(AppStore.getState().TolUserDataReducer.userId && storeUserId());
