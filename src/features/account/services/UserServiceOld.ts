import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { TaskGetCommunicationChannel, TaskRecoverPassword } from "../api/memberCallsV1";

/** How the service says that it knows no member with that e-mail. */
const RECOVER_PASS_WS_ERROR = "El mail no pertenece a ningún usuario";

const userServiceOld = {
  getUserCommunicationChannel: () => new TaskGetCommunicationChannel().executeAsPromise(),

  /** Fails with a text for the member. */
  async resetPassword(mail: string) {
    const { success, message } = await new TaskRecoverPassword(mail).executeAsPromise();
    if (success !== false) return;
    const isUnknown = message?.includes(RECOVER_PASS_WS_ERROR);
    throw TR(
      isUnknown ? I18nConstants.TR_NO_SE_HA_PODIDO_ENCONTRAR_TU_CUENTA : I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET,
    );
  },
};

export const UserServiceOld = { getInstance: () => userServiceOld };
