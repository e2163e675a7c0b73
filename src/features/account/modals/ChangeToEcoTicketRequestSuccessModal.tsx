import { useEffect } from "react";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { ModalHeader } from "#/ui/modals/ModalHeader";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppImages } from "#/ui/theme/AppImages";
import { OBButton } from "#/ui/widgets/OBButton";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ChangeToEcoTicketRequestSuccessModal: { onClose: () => void };
  }
}

/** Says that receipts come in the app only from now on. */
export function ChangeToEcoTicketRequestSuccessModal({ route }: ScreenProps<"ChangeToEcoTicketRequestSuccessModal">) {
  const { onClose } = route.params;
  useEffect(() => onClose, [onClose]);

  return (
    <OBModalWrapper>
      <ModalHeader
        image={AppImages.IC_CHECKED_CIRCLE}
        title={TR(I18nConstants.TR_HECHO_EXCLAMACION)}
        body={TR(I18nConstants.TR_ECO_TICKET_REQUEST_SUCCESS_MODAL_BODY)}
      />
      <OBButton text={TR(I18nConstants.TR_ENTENDIDO)} onPress={goBack} />
    </OBModalWrapper>
  );
}
