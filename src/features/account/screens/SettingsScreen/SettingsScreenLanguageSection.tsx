import { StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { getLocale } from "#/i18n/locale";
import { TR } from "#/i18n/TR";
import { textStyles } from "#/ui/theme/textStyles";
import { asUserChangeLanguage } from "../../use-cases/asUserChangeLanguage";
import { RadioOption } from "./RadioOption";

const LANGUAGES = [
  { locale: "es", name: I18nConstants.TR_CASTELLANO },
  { locale: "ca", name: I18nConstants.TR_VALENCIA },
] as const;

export function SettingsScreenLanguageSection() {
  return (
    <View>
      <Text accessibilityRole="header" style={textStyles.sectionTitle}>
        {TR(I18nConstants.TR_IDIOMA)}
      </Text>
      <Text style={styles.description}>
        {TR(I18nConstants.TR_SELECCIONA_EL_IDIOMA_CON_EL_QUE_QUIRES_NAVEGAR_EN_NUESTRA_APP)}
      </Text>
      <View accessibilityRole="radiogroup" style={styles.options}>
        {LANGUAGES.map(({ locale, name }) => (
          <RadioOption
            key={locale}
            label={TR(name)}
            selected={locale === getLocale()}
            onPress={() => asUserChangeLanguage(locale)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  description: { ...textStyles.small, marginTop: 5 },
  options: { marginTop: 15, gap: 15 },
});
