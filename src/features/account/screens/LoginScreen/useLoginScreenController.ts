import { md5 } from "js-md5";
import { useEffect, useEffectEvent, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { isCodeNeeded } from "#/core/model/isCodeNeeded";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppLoadingSliceActions } from "#/core/state/AppLoadingReducer";
import { useAppDispatch, useAppSelector } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { notifyError } from "#/platform/crashReporter";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { useHiddenDeviceId } from "#/ui/layout/useHiddenDeviceId";
import type { ExtraIdentificationType } from "../../model/UserLogin";
import { enterAsMember, loadMemberChoices } from "../../services/enterAsMember";
import { LoginUtils } from "../../services/LoginUtils";
import { LoginUtilsV1 } from "../../services/LoginUtilsV1";
import { useLoginForm } from "./useLoginForm";

/** Shows why a login has failed, unless the fields show it. */
function showLoginFailure(failure: unknown) {
  const code = Object(failure).type ?? failure;
  switch (code) {
    case EServiceErrorCodes.LOGIN_ACCOUNT_BLOQUET:
      return DialogUtils.showErrorDialog(TR(I18nConstants.TR_USUARIO_BLOQUEADO_MENSAJE));
    case EServiceErrorCodes.PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR:
      return DialogUtils.showErrorDialog(TR(I18nConstants.TR_ERROR_USUARIO_SOSPECHOSO_BLOQUEADO), undefined, true);
    case EServiceErrorCodes.PANEL_RUVIZI_LOGIN_SECURITY_CHECK_OTHER_ERROR:
      return DialogUtils.showErrorDialog(TR(I18nConstants.TR_NO_HA_SIDO_POSIBLE_INICIAR_SESION), undefined, true);
    case I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET:
    case TR(I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET):
      return DialogUtils.showGeneralConnectionErrorModal(failure);
    default:
      notifyError(CommonUtils.returnAsError(failure));
      return DialogUtils.showGeneralConnectionErrorModal(failure);
  }
}

export function useLoginScreenController() {
  const dispatch = useAppDispatch();
  const loginForm = useLoginForm();
  const [isLoading, setIsScreenLoading] = useState(false);
  const [extraIdentification, setExtraIdentification] = useState<ExtraIdentificationType | "">("");
  const _deviceBiometryType = useAppSelector((state) => state.MasterDataReducer.deviceBiometryType);
  const { deviceId, onTap: onPressIdButton } = useHiddenDeviceId();

  /** Also blocks all touches in the app. */
  function setIsLoading(isOn: boolean) {
    setIsScreenLoading(isOn);
    dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: isOn }));
  }

  function goHome() {
    setIsLoading(false);
    enterAsMember();
  }

  async function logInAgain() {
    setIsLoading(true);
    try {
      await LoginUtils.loadLastUserLogIn(true);
      goHome();
    } catch {
      // The member can still type the password.
      setIsLoading(false);
    }
  }

  function showAddExtraIdentificationModal(type: string, forActivation: boolean) {
    navigate(EModalConstants.ADD_EXTRA_IDENTIFICATION_MODAL, {
      forActivation,
      extraIdentificationType: type,
      // The modal does not wait for the login: this screen shows its progress.
      onActivatePressed: forActivation ? goHome : () => void logInAgain(),
      onCancelPressed: forActivation ? goHome : undefined,
    });
  }

  async function logIn() {
    const { userIdentification, password } = loginForm;
    setIsLoading(true);
    try {
      await LoginUtilsV1.loginUser(userIdentification.toUpperCase(), password);
      await loadMemberChoices();
      AnalyticsEvents.LOGIN.LOGIN_OK.eventTrack();
      if (!_deviceBiometryType) return goHome();
      showAddExtraIdentificationModal(_deviceBiometryType, true);
    } catch (failure) {
      setExtraIdentification("");
      if (isCodeNeeded(failure)) {
        const { emailTo = "" } = failure;
        navigate(EModalConstants.DOBLE_FACTOR_MODAL, { emailTo, pass: md5(password), userIdentification });
      } else {
        AnalyticsEvents.LOGIN.LOGIN_ERRONEO.eventTrack();
        if (failure === EServiceErrorCodes.ERROR_WRONG_USER_OR_PASSWORD) loginForm.setCredentialsError();
        else showLoginFailure(failure);
      }
    }
    setIsLoading(false);
  }

  const begin = useEffectEvent(async () => {
    const login = await OriginalStorageModel.UserLogin.loadFromStorage();
    // A password manager or a fast typist may have filled in the field meanwhile.
    loginForm.setUserIdentification((typed) => typed || (login.login ?? ""));
    if (!login.extraIdentification) return;
    setExtraIdentification(login.extraIdentification);
    showAddExtraIdentificationModal(login.extraIdentification, false);
  });
  useEffect(() => {
    begin().catch(() => {});
  }, []);

  return {
    loginForm,
    isLoading,
    extraIdentification,
    onAccederPress: () => loginForm.validatePress(logIn),
    showAddExtraIdentificationModal,
    onPressIdButton,
    isShowId: !!deviceId,
    deviceId,
  };
}
