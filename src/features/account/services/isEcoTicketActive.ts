import { AppStore } from "#/core/state/AppStore";

/** Whether the member gets receipts in the app only. */
export const isEcoTicketActive = () =>
  AppStore.getState().UserReducer.userData?.configuracion.isEcoTicketActive ?? false;
