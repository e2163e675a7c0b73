import { useAppSelector } from "#/core/state/AppStore";

/** Whether the member gets receipts in the app only. */
export const useIsEcoTicketActive = () =>
  useAppSelector((state) => state.UserReducer.userData?.configuracion.isEcoTicketActive ?? false);
