import { formatUserIdentification } from "#/core/state/formatUserIdentification";
import { heldMember } from "#/core/state/heldMember";
import { deletePushTag, setPushTag } from "#/platform/push";

/** The tags by which the chain chooses whom to send its notifications. */
export const pushTags = {
  addTag: (key: string, value: unknown) => setPushTag(key, String(value)),
  removeTag: (key: string) => deletePushTag(key),

  addDefaultTags() {
    pushTags.addTag("LANGUAGE", "es");
  },

  addUserTags() {
    const member = heldMember();
    if (!member?.codigoSocio) return;
    pushTags.addTag("CODIGO_SOCIO", member.codigoSocio);
    pushTags.addTag("DNI", formatUserIdentification(member));
  },

  removeUserTags() {
    pushTags.removeTag("CODIGO_SOCIO");
    pushTags.removeTag("DNI");
  },
};
