import { StyleSheet, Text, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useAppSelector } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { TextButton } from "#/ui/widgets/TextButton";
import { EPayType, type TolPaymentMethod, type TolUserCard } from "../../model/payment";
import { SummaryCard } from "./SummaryCard";

const payTypeTexts = {
  [EPayType.IMMEDIATE_PAYMENT]: I18nConstants.TR_SELECCIONADO_METODO_DE_PAGO_INMEDIATO,
  [EPayType.NEXT_MONTH]: I18nConstants.TR_SELECCIONADO_METODO_DE_PAGO_PARA_PROXIMO_MES,
  [EPayType.SPECIAL_CARD_RUVIZI]: I18nConstants.TR_SELECCIONADO_METODO_DE_PAGO_ESPECIAL,
};

/** The chosen way to pay, in words. */
function useChosenMethod() {
  const { paymentType, payType, userSelectedCreditCard } = useAppSelector((state) => state.ShoppingCarReducer);
  const advice = I18nConstants.TR_SELECCIONA_EL_METODO_DE_PAGO_QUE_MEJOR_SE_AJUSTE_A_TUS_NECESIDADES;
  switch (paymentType?.type) {
    case "REDSYS_CARD":
      return { title: TR(I18nConstants.TR_TARJETA_BANCARIA), subTitle: userSelectedCreditCard?.number };
    case "RUVIZI_VISA_CARD":
      return { title: TR(I18nConstants.TR_VISA_RUVIZI), subTitle: TR((payType && payTypeTexts[payType]) ?? advice) };
    default:
      return { title: TR(I18nConstants.TR_ANYADIR_METODO_DE_PAGO), subTitle: TR(advice) };
  }
}

const explainAuthorisation = () =>
  navigate(EModalConstants.INFO_TEXT_MODAL, {
    title: TR(I18nConstants.TR_INFORMACION_PAGOS_PSD2),
    contentComponent: (
      <View style={styles.explanation}>
        <Text style={styles.text}>{TR(I18nConstants.TR_RECUERDA_QUE_DEBIDO_A_LA_NORMATIVA_PSD2)}</Text>
        <TextButton
          underline
          onPress={() => navigate(EScreenConstants.PSD2_INFO_SCREEN)}
          textStyle={textStyles.smallTextButton}
        >
          {TR(I18nConstants.TR_MAS_INFORMACION)}
        </TextButton>
      </View>
    ),
  });

/** How the order is paid. */
export function BuySummaryAddPaymentMethodSection(lists: {
  paymentsMethods: TolPaymentMethod[];
  userCards: TolUserCard[];
  onDeleteCard: (card: TolUserCard) => void;
}) {
  return (
    <SummaryCard
      image={AppImages.IC_CARD}
      title={TR(I18nConstants.TR_METODO_DE_PAGO)}
      onPressInfo={explainAuthorisation}
      buttonText={TR(I18nConstants.TR_EDITAR)}
      onPressButton={() => navigate(EScreenConstants.SELECT_PAY_METHOD_SCREEN, lists)}
      bottomSection={[useChosenMethod()]}
    />
  );
}

const styles = StyleSheet.create({
  explanation: { alignItems: "center", gap: 10, marginBottom: 30 },
  text: { ...textStyles.body, textAlign: "center" },
});
