import { goBack } from "#/core/navigation/navigationRef";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { AppLoadingSliceActions } from "#/core/state/AppLoadingReducer";
import { AppStore } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { OptionSelectionModalTemplate } from "#/ui/modals/OptionSelectionModalTemplate";
import { AppImages } from "#/ui/theme/AppImages";
import { useIsEcoTicketActive } from "../hooks/useIsEcoTicketActive";
import { asUserChangeEcoTicketState } from "../use-cases/asUserChangeEcoTicketState";

const { onChangeLoadingState } = AppLoadingSliceActions;

async function change(isActive: boolean) {
  goBack();
  AppStore.dispatch(onChangeLoadingState({ isLoading: true, showLoading: true }));
  await asUserChangeEcoTicketState(isActive).catch((failure) => DialogUtils.showGeneralConnectionErrorModal(failure));
  AppStore.dispatch(onChangeLoadingState({ isLoading: false }));
}

const activationText = () =>
  RemoteConfig.getUseNewAPIVersion()
    ? I18nConstants.TR_ECOTICKET_DESCRIPTION_MODAL
    : I18nConstants.TR_ECOTICKET_DESCRIPTION_MODAL_V1;

/** Asks whether receipts shall come in the app only, or on paper again. */
export function ChangeEcoTicketStateModal() {
  const userHaveEcoTicket = useIsEcoTicketActive();
  const { TR_QUIERES_DESACTIVAR_EL_ECO_TICKECT, TR_QUIERES_ACTIVAR_EL_ECO_TICKECT } = I18nConstants;
  return (
    <OBModalWrapper cancelable hideBackButton>
      <OptionSelectionModalTemplate
        icon={AppImages.IC_ECO_TICKET}
        title={TR(userHaveEcoTicket ? TR_QUIERES_DESACTIVAR_EL_ECO_TICKECT : TR_QUIERES_ACTIVAR_EL_ECO_TICKECT)}
        body={TR(userHaveEcoTicket ? I18nConstants.TR_ECOTICKET_DESCRIPTION_MODAL_DISABLE : activationText())}
        textButtonLeft={TR(I18nConstants.TR_CANCELAR)}
        onPressButtonLeft={goBack}
        textButtonRight={TR(userHaveEcoTicket ? I18nConstants.TR_DESACTIVAR : I18nConstants.TR_ACTIVAR)}
        onPressButtonRight={() => change(!userHaveEcoTicket)}
      />
    </OBModalWrapper>
  );
}
