import { goBack } from "#/core/navigation/navigationRef";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { OptionSelectionModalTemplate } from "#/ui/modals/OptionSelectionModalTemplate";
import { AppImages } from "#/ui/theme/AppImages";
import { useChangeEcoTicketStateModalController } from "./useChangeEcoTicketStateModalController";

const getTexts = (userHaveEcoTicket: boolean) =>
  userHaveEcoTicket
    ? {
        title: TR(I18nConstants.TR_QUIERES_DESACTIVAR_EL_ECO_TICKECT),
        body: TR(I18nConstants.TR_ECOTICKET_DESCRIPTION_MODAL_DISABLE),
        textButtonRight: TR(I18nConstants.TR_DESACTIVAR),
      }
    : {
        title: TR(I18nConstants.TR_QUIERES_ACTIVAR_EL_ECO_TICKECT),
        body: TR(
          usesNewService()
            ? I18nConstants.TR_ECOTICKET_DESCRIPTION_MODAL
            : I18nConstants.TR_ECOTICKET_DESCRIPTION_MODAL_V1,
        ),
        textButtonRight: TR(I18nConstants.TR_ACTIVAR),
      };

/** Asks whether to change between receipts on paper and receipts in the app only. */
export function ChangeEcoTicketStateModal() {
  const { userHaveEcoTicket, onPressChange } = useChangeEcoTicketStateModalController();
  return (
    <OBModalWrapper cancelable hideBackButton>
      <OptionSelectionModalTemplate
        icon={AppImages.IC_ECO_TICKET}
        {...getTexts(userHaveEcoTicket)}
        textButtonLeft={TR(I18nConstants.TR_CANCELAR)}
        onPressButtonLeft={goBack}
        onPressButtonRight={onPressChange}
      />
    </OBModalWrapper>
  );
}
