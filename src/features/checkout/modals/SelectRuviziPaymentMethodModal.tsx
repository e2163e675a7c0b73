import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import type { RouteParams, ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { OptionSelectionModalTemplate } from "#/ui/modals/OptionSelectionModalTemplate";
import { SelectPayCardSubsection } from "../components/SelectPayCardSubsection";
import { EPayType } from "../model/payment";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SelectRuviziPaymentMethodModal: {
      /** Gets the choice once the member has accepted it. */
      onSelectPayType: (payType: EPayType) => void;
      selectedType?: EPayType;
    };
  }
}

export function useSelectRuviziPaymentMethodModalController({
  onSelectPayType,
  selectedType,
}: RouteParams<"SelectRuviziPaymentMethodModal">) {
  const [payType, setPayType] = useState(selectedType);
  return {
    payType,
    selectRuviziTypeNextMount: () => setPayType(EPayType.NEXT_MONTH),
    selectRuviziTypeImmediatePayment: () => setPayType(EPayType.IMMEDIATE_PAYMENT),
    selectRuviziTypeSpecialCard: () => setPayType(EPayType.SPECIAL_CARD_RUVIZI),
    onPress() {
      if (!payType) return DialogUtils.showDialog(TR(I18nConstants.TR_RECUERDA_SELECCIONAR_UNA_FORMA_DE_PAGO));
      onSelectPayType(payType);
      goBack();
    },
  };
}

/** Asks when the chain's own card is to be charged for the order. */
export function SelectRuviziPaymentMethodModal({ route: { params } }: ScreenProps<"SelectRuviziPaymentMethodModal">) {
  const controller = useSelectRuviziPaymentMethodModalController(params);
  const { payType } = controller;
  return (
    <OBModalWrapper>
      <OptionSelectionModalTemplate
        title={TR(I18nConstants.TR_FORMA_DE_PAGO)}
        body={TR(I18nConstants.TR_SELECCIONA_LA_FORMA_DE_PAGO_QUE_QUIERES_APLICAR_A_TU_COMPRA)}
        textButtonLeft={TR(I18nConstants.TR_CANCELAR)}
        onPressButtonLeft={goBack}
        textButtonRight={TR(I18nConstants.TR_ACEPTAR)}
        onPressButtonRight={controller.onPress}
        disableButtonRight={!payType}
      >
        <View accessibilityRole="radiogroup" style={styles.options}>
          <SelectPayCardSubsection
            isRadio
            title={TR(I18nConstants.TR_PROXIMO_MES)}
            subtitle={TR(I18nConstants.TR_CARGO_EL_DIA_CINCO_DEL_MES_SIGUIENTE)}
            isActive={payType === EPayType.NEXT_MONTH}
            onPress={controller.selectRuviziTypeNextMount}
          />
          <SelectPayCardSubsection
            isRadio
            title={TR(I18nConstants.TR_PAGO_INMEDIATO)}
            subtitle={TR(I18nConstants.TR_CARGO_EN_LOS_DOS_DIAS_HABILES_SIGUIENTES)}
            isActive={payType === EPayType.IMMEDIATE_PAYMENT}
            onPress={controller.selectRuviziTypeImmediatePayment}
          />
          <SelectPayCardSubsection
            isRadio
            title={TR(I18nConstants.TR_ESPECIAL)}
            subtitle={TR(I18nConstants.TR_CUOTA_QUE_ELIGIO_EN_SU_CONTRATO_ESTA)}
            isActive={payType === EPayType.SPECIAL_CARD_RUVIZI}
            onPress={controller.selectRuviziTypeSpecialCard}
          />
        </View>
      </OptionSelectionModalTemplate>
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({ options: { gap: 15, marginBottom: 30 } });
