import { StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { ChequeShortCodeBox } from "../../components/ChequeShortCodeBox";
import { VoucherCard } from "../../components/VoucherCard";
import { SMALLEST_VOUCHER, useChequesReducer } from "../../hooks/vouchers";
import { expirationText, inEurosOrDashes, redemptionText } from "../../services/voucherTexts";

/** Smaller amounts are added to the next voucher. The text that says so speaks of 2 €. */
const LEAST_AMOUNT = 1;

function openGrowthPart() {
  AnalyticsEvents.MOSTRAR_CHEQUE.VER_DETALLE_CHEQUE.eventTrack();
  navigate(EScreenConstants.MI_RIVIRO_DEDUV_DETAIL_SCREEN);
}

/** This month's voucher, or why there is none. */
export function CurrentCheque() {
  const { chequesList, lastCheque, processingCheques } = useChequesReducer();
  // The history may be older than this month's voucher, which the home page loads on its own.
  const isIssued = (lastCheque?.totalAmount ?? 0) >= SMALLEST_VOUCHER;
  const cheque = chequesList.find(({ ncorof }) => ncorof === lastCheque?.ncorof) ?? (isIssued && lastCheque);
  if (processingCheques) {
    const text = I18nConstants.TR_ESTAMOS_PROCESANDO_LA_INFORMACION_DE_ESTE_MES_EN_BREVE_PODRAS_CONSULTARLA;
    return <Text style={styles.notice}>{TR(text)}</Text>;
  }
  if (!cheque) return <Text style={styles.largeNotice}>{TR(I18nConstants.TR_ESTE_MES_TU_CHEQUE_NO_LLEGA)}</Text>;
  const { isRedeemed, totalAmount, monthlyDiscountAmount, chequeDiscountAmount } = cheque;
  if (totalAmount && totalAmount < LEAST_AMOUNT)
    return <Text style={styles.notice}>{TR(I18nConstants.TR_ESTE_MES_TU_CHEQUE_NO_LLEGA)}</Text>;

  const [label, date] = isRedeemed
    ? [TR(I18nConstants.TR_FECHA_DE_REDENCION), redemptionText(cheque)]
    : [`${TR(I18nConstants.TR_FECHA_CADUCIDAD)}:`, expirationText(cheque)];
  return (
    <View style={styles.card}>
      <VoucherCard
        title={inEurosOrDashes(totalAmount)}
        subTitle={
          <Text>
            {label} <Text style={styles.bold}>{date}</Text>
          </Text>
        }
        leftValue={inEurosOrDashes(monthlyDiscountAmount)}
        leftDescription={TR(I18nConstants.TR_DESCUENTO_MENSUAL)}
        rightValue={inEurosOrDashes(chequeDiscountAmount)}
        rightDescription={TR(I18nConstants.TR_RIVIRO_DEDUV_MAS_MIS_FAVORITOS)}
        altColor={isRedeemed}
        onPress={openGrowthPart}
        extraFooterView={() => <ChequeShortCodeBox />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { ...textStyles.body, marginHorizontal: 15, textAlign: "center" },
  largeNotice: { ...textStyles.categoryBand, marginHorizontal: 15, padding: 15, textAlign: "center" },
  card: { marginHorizontal: 15 },
  bold: { fontFamily: AppFonts.Nunito_Bold },
});
