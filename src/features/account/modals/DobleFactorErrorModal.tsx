import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { ModalHeader } from "#/ui/modals/ModalHeader";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppImages } from "#/ui/theme/AppImages";
import { OBButton } from "#/ui/widgets/OBButton";
import type { PendingLogin } from "../model/UserLogin";
import { useDobleFactorErrorModal } from "./useDobleFactorErrorModal";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    DobleFactorErrorModal: PendingLogin;
  }
}

/** Opens after a wrong code, and offers to send a new one. */
export function DobleFactorErrorModal(props: ScreenProps<"DobleFactorErrorModal">) {
  const { onPress, isLoading } = useDobleFactorErrorModal(props);
  return (
    <OBModalWrapper cancelable>
      <ModalHeader
        image={AppImages.IC_WARNING_TRIANGLE}
        title={TR(I18nConstants.TR_CODIGO_INCORRECTO)}
        body={TR(I18nConstants.TR_EL_CODIGO_DE_VERIFICACION_ES_INCORRECTO)}
      />
      <OBButton text={TR(I18nConstants.TR_SOLICITAR_NUEVO_CODIGO)} onPress={onPress} isLoading={isLoading} />
    </OBModalWrapper>
  );
}
