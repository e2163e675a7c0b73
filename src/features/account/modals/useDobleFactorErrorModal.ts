import { useState } from "react";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigateReplace } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { whileLoading } from "#/core/state/whileLoading";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { enterAsMember, loadMemberChoices } from "../services/enterAsMember";
import { LoginUtilsV1 } from "../services/LoginUtilsV1";

const CODE_FAILURES: unknown[] = [
  EServiceErrorCodes.LOGIN_NEED_DOBLE_FACTOR_CODE,
  EServiceErrorCodes.LOGIN_INCORRECT_DOBLE_FACTOR_CODE,
];

export function useDobleFactorErrorModal({ route: { params } }: Pick<ScreenProps<"DobleFactorErrorModal">, "route">) {
  const [isLoading, setIsLoading] = useState(false);

  /** A login without code makes the service send a new one. Tells whether it has. */
  async function logIn() {
    try {
      await LoginUtilsV1.loginUser(params.userIdentification.toUpperCase(), params.pass, undefined, true);
      await loadMemberChoices();
      enterAsMember();
    } catch (failure) {
      if (CODE_FAILURES.includes(Object(failure).type)) return true;
      DialogUtils.showGeneralConnectionErrorModal();
    }
    return false;
  }

  async function onPress() {
    setIsLoading(true);
    const isCodeSent = await whileLoading(logIn, false);
    setIsLoading(false);
    // Only now, as nothing below the loading cover can get the keyboard's focus.
    if (isCodeSent) navigateReplace(EModalConstants.DOBLE_FACTOR_MODAL, params);
  }

  return { onPress, isLoading };
}
