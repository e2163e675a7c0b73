import { StyleSheet, Text, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { textStyles } from "#/ui/theme/textStyles";
import { AppTextField } from "#/ui/widgets/AppTextField";
import { Chevron } from "#/ui/widgets/Chevron";
import { Touchable } from "#/ui/widgets/Touchable";
import { EPayTypeToString } from "../../components/cardLooks";
import type { EPayType } from "../../model/payment";

type Props = { payType?: EPayType; onSelectPayType: (payType: EPayType) => void };

/** Shows when the chain's own card is to be charged, and asks for it. */
export function SelectRuviziPaymentTypeField({ payType, onSelectPayType }: Props) {
  const label = TR(I18nConstants.TR_ELEGIR_FORMA_DE_PAGO);
  const value = EPayTypeToString(payType);
  return (
    <Touchable
      onPress={() =>
        navigate(EModalConstants.SELECT_RUVIZI_PAYMENT_METHOD_MODAL, { onSelectPayType, selectedType: payType })
      }
      activeOpacity={0.6}
      accessibilityLabel={value ? `${label}. ${value}` : label}
    >
      {payType ? (
        <AppTextField label={label} value={value || " "} isPressed renderRightAccessory={() => <Chevron />} />
      ) : (
        <View style={styles.row}>
          <Text style={styles.label}>{label}</Text>
          <Chevron />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: "row", alignItems: "center" },
  label: { ...textStyles.rowLabel, flex: 1 },
});
