import { StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { platformWord } from "#/platform/device";
import { openTermsAndConditions } from "#/ui/format/links";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BorderedButton } from "#/ui/widgets/BorderedButton";
import { TextButton } from "#/ui/widgets/TextButton";
import { LoginUtils } from "../services/LoginUtils";

/** What a visitor meets in place of something that only members can do. */
export class RegistrationRequiredModal extends OBBaseModal<"RegistrationRequiredModal"> {
  override renderContent() {
    // The app for iOS does not offer the club's sign-up.
    const isIos = platformWord() === "ios";
    const { TR_ES_NECESARIO_QUE_ESTES_REGISTRADO_IOS, TR_ES_NECESARIO_QUE_ESTES_REGISTRADO } = I18nConstants;
    return (
      <View style={styles.content}>
        {this.getCloseViewComponent(styles.close)}
        {this.getHeaderImgComponent(AppImages.IMG_MODAL_REGISTRATION_HEADER, styles.image)}
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(I18nConstants.TR_REGISTRO_NECESARIO)}
        </Text>
        <Text style={this.getDescriptionStyle()}>
          {TR(isIos ? TR_ES_NECESARIO_QUE_ESTES_REGISTRADO_IOS : TR_ES_NECESARIO_QUE_ESTES_REGISTRADO).trim()}
        </Text>
        <View style={styles.row}>
          <BorderedButton
            text={TR(I18nConstants.TR_INICIAR_SESION)}
            onPress={() => navigate(EScreenConstants.LOGIN_SCREEN)}
            style={styles.login}
          />
        </View>
        {!isIos && (
          <>
            <Text style={styles.hint}>{TR(I18nConstants.TR_SI_AUN_NO_ERES_SOCIO_PUEDES_DARTE_DE_ALTA)}</Text>
            <TextButton underline onPress={LoginUtils.goToRegister} textStyle={styles.link}>
              {TR(I18nConstants.TR_HAZTE_SOCIO_DE_RUVIZI)}
            </TextButton>
          </>
        )}
        <TextButton underline onPress={openTermsAndConditions} style={styles.privacy} textStyle={styles.link}>
          {TR(I18nConstants.TR_ACCEDE_A_LA_POLITICA_DE_PRIVACIDAD)}
        </TextButton>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  close: { marginTop: -6, marginBottom: 2 },
  image: { width: 140, height: 100 },
  row: { flexDirection: "row", alignSelf: "stretch" },
  login: { flex: 1, marginRight: 0 },
  hint: { ...textStyles.small, textAlign: "center", marginTop: 20, marginBottom: 5 },
  link: { fontSize: AppFontSizes.SIZE_14, lineHeight: 19, textAlign: "center" },
  privacy: { marginTop: 25 },
});
