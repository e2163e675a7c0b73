import { useAppSelector } from "#/core/state/AppStore";

/** False while the member's sign-up is being processed: until then nothing can be changed. */
export const useIsMemberActive = () =>
  useAppSelector((state) => state.UserReducer.userData?.configuracion.activo === true);
