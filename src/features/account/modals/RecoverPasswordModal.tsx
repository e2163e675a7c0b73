import { StyleSheet, Text, TextInput, View } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { LiveText } from "#/ui/text/LiveText";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { TextButton } from "#/ui/widgets/TextButton";
import { UserService } from "../services/UserService";
import { emailValidator } from "../services/validators";

/** How a request says that the device has no connection. */
const OFFLINE: unknown = I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET;

/** Failures that say what happened in the app's own words. A service's bare answer is not for the member to read. */
const readableFailures = (): unknown[] => [
  TR(I18nConstants.TR_NO_SE_HA_PODIDO_ENCONTRAR_TU_CUENTA),
  TR(I18nConstants.TR_HA_OCURRIDO_UN_ERROR_INESPERADO),
];

type State = { email: string; error: string; loading: boolean };

/** Has an e-mail sent that lets the member choose a new password. */
export class RecoverPasswordModal extends OBBaseModal<"RecoverPasswordModal", State> {
  override state: State = { email: "", error: "", loading: false };

  override onBackPressed() {
    if (!this.state.loading) super.onBackPressed();
  }

  private showError(error: string) {
    animateNextLayout("easeInEaseOut");
    this.setState({ error });
  }

  private onAccept = async () => {
    const { email, loading } = this.state;
    if (loading) return;
    if (emailValidator(email)) return this.showError(TR(I18nConstants.TR_EL_EMAIL_NO_ES_VALIDO));
    this.setState({ loading: true, error: "" });
    try {
      await UserService.getInstance().resetPassword(email);
      goBack();
      DialogUtils.showDialog(TR(I18nConstants.TR_SE_HA_ENVIADO_UN_EMAIL_CON_INSTRUCCIONES));
    } catch (failure) {
      if (readableFailures().includes(failure)) this.showError(String(failure));
      else if (failure !== OFFLINE) DialogUtils.showGeneralConnectionErrorModal(failure);
    }
    this.setState({ loading: false });
  };

  override renderContent() {
    const { email, error, loading } = this.state;
    const label = TR(I18nConstants.TR_EMAIL);
    return (
      <View style={styles.content}>
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(I18nConstants.TR_RECUPERAR_CONTRASENYA)}
        </Text>
        <Text style={this.getDescriptionStyle()}>
          {TR(I18nConstants.TR_INTRODUCE_TU_EMAIL_PARA_RECUPERAR_LA_CONTRASENYA)}
        </Text>
        <TextInput
          value={email}
          onChangeText={(typed) => this.setState({ email: typed })}
          placeholder={label}
          placeholderTextColor={AppColors.TEXT_6C6A7C}
          accessibilityLabel={error ? `${label}. ${error}` : label}
          aria-invalid={!!error}
          inputMode="email"
          autoComplete="email"
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          returnKeyType="done"
          returnKeyLabel={TR(I18nConstants.TR_ACEPTAR)}
          onSubmitEditing={this.onAccept}
          style={[styles.field, !!error && styles.wrong]}
        />
        <LiveText style={styles.error}>{error || " "}</LiveText>
        <TextButton onPress={this.onAccept} loading={loading}>
          {TR(I18nConstants.TR_ACEPTAR)}
        </TextButton>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  field: {
    ...textStyles.rowLabel,
    alignSelf: "stretch",
    height: 48,
    padding: 0,
    textAlign: "center",
    borderBottomWidth: 1,
    borderBottomColor: AppColors.GREY_C6C6C6,
    outlineWidth: 0,
  },
  wrong: { borderBottomColor: AppColors.RED_CD1E13 },
  error: { ...textStyles.fieldError, textAlign: "center", marginTop: 5, marginBottom: 15 },
});
