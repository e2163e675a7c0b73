import { StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openBuyConditions, openTermsAndConditions } from "#/ui/format/links";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { CheckboxButton } from "#/ui/widgets/CheckboxButton";

type Props = { isConditionsAccepted: boolean; onChange: (isAccepted: boolean) => void };

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Text accessibilityRole="link" onPress={onPress} style={styles.link}>
    {text}
  </Text>
);

/** The conditions of the purchase, which the member has to accept. */
export function BuySummaryTermsCheckSection({ isConditionsAccepted, onChange }: Props) {
  const accept = TR(I18nConstants.TR_HE_LEIDO_Y_ACEPTO_LAS);
  const conditions = TR(I18nConstants.TR_CONDICIONES_DE_USO);
  const and = TR(I18nConstants.TR_Y_LA);
  const privacy = TR(I18nConstants.TR_INFORMACION_SOBRE_PROTECCION_DE_DATOS);
  return (
    <View style={styles.row}>
      <CheckboxButton
        isActive={isConditionsAccepted}
        onPress={() => onChange(!isConditionsAccepted)}
        accessibilityLabel={`${accept} ${conditions} ${and} ${privacy}.`}
      />
      <Text style={styles.text}>
        {accept} <Link text={conditions} onPress={openBuyConditions} /> {and}{" "}
        <Link text={privacy} onPress={openTermsAndConditions} />.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", marginTop: 5 },
  text: { ...textStyles.small, flex: 1, color: AppColors.TEXT_3A3A41 },
  link: { fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_F8951D, textDecorationLine: "underline" },
});
