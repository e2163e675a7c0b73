import { StyleSheet, Text } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBSwitch } from "#/ui/widgets/OBSwitch";
import { useUserTolInvoiceData } from "../../hooks/checkoutChoices";
import { SummaryCard } from "./SummaryCard";

type Props = { showSection: boolean; isInvoiceActive: boolean; onChangeValue: (isActive: boolean) => void };

const warnOfLostDiscounts = () =>
  navigate(EModalConstants.INFO_TEXT_MODAL, {
    title: TR(I18nConstants.TR_SOLICITUD_DE_FACTURA),
    contentComponent: (
      <Text style={styles.text}>
        {TR(I18nConstants.TR_FACTURA_WARNING_TEXT_1)}
        <Text style={styles.bold}>{TR(I18nConstants.TR_FACTURA_WARNING_TEXT_2)}</Text>
        {TR(I18nConstants.TR_FACTURA_WARNING_TEXT_3)}
        <Text style={styles.bold}>{TR(I18nConstants.TR_FACTURA_WARNING_TEXT_4)}</Text>
      </Text>
    ),
  });

/** Whether the member wants an invoice, and to whom it is made out. */
export function BuySummaryInvoiceSection({ showSection, isInvoiceActive, onChangeValue }: Props) {
  const { socialReason, cif, address } = useUserTolInvoiceData();
  if (!showSection) return null;
  const title = TR(I18nConstants.TR_RECIBIR_UNA_FACTURA);
  return (
    <SummaryCard
      image={AppImages.IC_INVOICE}
      title={title}
      buttonComponent={<OBSwitch value={isInvoiceActive} onValueChange={onChangeValue} accessibilityLabel={title} />}
      {...(isInvoiceActive && {
        onPressInfo: warnOfLostDiscounts,
        bottomSection: [
          { title: TR(I18nConstants.TR_RAZON_SOCIAL), subTitle: socialReason },
          { title: TR(I18nConstants.TR_CIF), subTitle: cif },
          { title: TR(I18nConstants.TR_DIRECCION), subTitle: address },
        ],
      })}
    />
  );
}

const styles = StyleSheet.create({
  text: { ...textStyles.body, textAlign: "center", marginBottom: 30 },
  bold: { fontFamily: AppFonts.Nunito_Bold },
});
