import type { UserEntity } from "#/features/account/model/UserEntity";
import { heldMember, useUserData } from "./heldMember";

/** The number of the member's identity document; the held member's when the given one has none. */
export const formatUserIdentification = (entity?: UserEntity) =>
  entity?.datosPersonales.documentoIdentidad || heldMember()?.datosPersonales.documentoIdentidad || "";

export const useUserDni = () => formatUserIdentification(useUserData());
