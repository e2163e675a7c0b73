import { useState } from "react";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigateReplace } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { AppLoadingSliceActions } from "#/core/state/AppLoadingReducer";
import { useAppDispatch } from "#/core/state/AppStore";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { enterAsMember, loadMemberChoices } from "../services/enterAsMember";
import { LoginUtilsV1 } from "../services/LoginUtilsV1";

const CODE_FAILURES: unknown[] = [
  EServiceErrorCodes.LOGIN_NEED_DOBLE_FACTOR_CODE,
  EServiceErrorCodes.LOGIN_INCORRECT_DOBLE_FACTOR_CODE,
];

export function useDobleFactorErrorModal({ route: { params } }: Pick<ScreenProps<"DobleFactorErrorModal">, "route">) {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(false);

  function setLoading(isOn: boolean) {
    setIsLoading(isOn);
    dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: isOn }));
  }

  /** A login without code makes the service send a new one. */
  async function onPress() {
    setLoading(true);
    try {
      await LoginUtilsV1.loginUser(params.userIdentification.toUpperCase(), params.pass, undefined, true);
      await loadMemberChoices();
      enterAsMember();
    } catch (failure) {
      if (CODE_FAILURES.includes(Object(failure).type)) navigateReplace(EModalConstants.DOBLE_FACTOR_MODAL, params);
      else DialogUtils.showGeneralConnectionErrorModal();
    }
    setLoading(false);
  }

  return { onPress, isLoading };
}
