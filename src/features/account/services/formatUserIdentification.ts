import { heldMember, useUserData } from "#/core/state/heldMember";
import type { UserEntity } from "../model/UserEntity";

/** The number of the member's identity document; the held member's when the given one has none. */
export const formatUserIdentification = (entity?: UserEntity) =>
  entity?.datosPersonales.documentoIdentidad || heldMember()?.datosPersonales.documentoIdentidad || "";

export const useUserDni = () => formatUserIdentification(useUserData());
