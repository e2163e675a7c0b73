import { AppStore } from "./AppStore";

/** The code of the member in the state; undefined for a visitor. */
export const memberCode = () => AppStore.getState().UserReducer.userData?.codigoSocio;
