import { StyleSheet, Text } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { ModalHeader } from "#/ui/modals/ModalHeader";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { useChangeToEcoTicketRequestController } from "./useChangeToEcoTicketRequestController";

/** Asks the member to take digital receipts in place of paper. */
export function ChangeToEcoTicketRequestModal(props: ScreenProps<"ChangeToEcoTicketRequestModal">) {
  const { isLoading, onPress } = useChangeToEcoTicketRequestController(props);
  return (
    <OBModalWrapper>
      <ModalHeader
        image={AppImages.IC_PAPER}
        title={TR(I18nConstants.TR_MODAL_PETICION_CAMBIO_DE_TICKET_ELECTRONICO_TITLE)}
        body={TR(I18nConstants.TR_MODAL_PETICION_CAMBIO_DE_TICKET_ELECTRONICO_BODY)}
      />
      <Text style={styles.condition}>{TR(I18nConstants.TR_MODAL_PETICION_CAMBIO_DE_TICKET_ELECTRONICO_TITLE_2)}</Text>
      <Text style={styles.explanation}>{TR(I18nConstants.TR_MODAL_PETICION_CAMBIO_DE_TICKET_ELECTRONICO_BODY_2)}</Text>
      <OBButton text={TR(I18nConstants.TR_ACTIVAR)} isLoading={isLoading} onPress={onPress} />
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({
  condition: { textAlign: "center", ...textStyles.rowLabel, color: AppColors.TEXT_4C4B55, marginBottom: 5 },
  explanation: { textAlign: "center", ...textStyles.body, color: AppColors.TEXT_4C4B55, marginBottom: 30 },
});
