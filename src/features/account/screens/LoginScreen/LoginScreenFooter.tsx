import { StyleSheet, Text } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { platformWord } from "#/platform/device";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";
import { LoginUtils } from "../../services/LoginUtils";

/** The way to the club's sign-up, which the app for iOS does not offer. */
export function LoginScreenFooter() {
  if (platformWord() === "ios") return null;
  return (
    <Touchable onPress={LoginUtils.goToRegister} accessibilityRole="link" hitSlop={11} style={styles.footer}>
      <Text style={styles.text}>
        {TR(I18nConstants.TR_SI_NECESITAS_UNA_CONTRASENYA)}{" "}
        <Text style={styles.link}>{TR(I18nConstants.TR_REGISTRATE)}</Text>
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  footer: { alignSelf: "center", marginTop: 20 },
  text: { ...textStyles.body, textAlign: "center" },
  link: { fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_F8951D, textDecorationLine: "underline" },
});
