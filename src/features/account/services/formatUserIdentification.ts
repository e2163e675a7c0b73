import { AppStore, useAppSelector } from "#/core/state/AppStore";
import type { UserEntity } from "../model/UserEntity";

/** The number of the member's identity document; the held member's when the given one has none. */
export const formatUserIdentification = (entity?: UserEntity) =>
  entity?.datosPersonales.documentoIdentidad ||
  AppStore.getState().UserReducer.userData?.datosPersonales.documentoIdentidad ||
  "";

export const useUserDni = () => formatUserIdentification(useAppSelector((state) => state.UserReducer.userData));
