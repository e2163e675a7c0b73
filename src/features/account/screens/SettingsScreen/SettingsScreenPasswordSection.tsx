import { StyleSheet, Text, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { textStyles } from "#/ui/theme/textStyles";
import { TextButton } from "#/ui/widgets/TextButton";
import { WarningBoxWithTitle } from "#/ui/widgets/WarningBoxWithTitle";
import { useIsMemberActive } from "../../hooks/memberHooks";
import { showSignUpInProcess } from "../../services/showSignUpInProcess";

export function SettingsScreenPasswordSection() {
  const isMemberActive = useIsMemberActive();
  return (
    <View>
      <Text accessibilityRole="header" style={textStyles.sectionTitle}>
        {TR(I18nConstants.TR_CONTRASENYA)}
      </Text>
      <TextButton
        onPress={() => (isMemberActive ? navigate(EModalConstants.CHANGE_PASSWORD_MODAL) : showSignUpInProcess())}
        style={styles.link}
        textStyle={textStyles.smallTextButton}
      >
        {TR(I18nConstants.TR_CAMBIAR_LA_CONTRASENYA_ACTUAL)}
      </TextButton>
      <WarningBoxWithTitle
        title={TR(I18nConstants.TR_INFORMACION_SOBRE_TU_CONTRASENYA)}
        body={TR(I18nConstants.TR_RECUERDA_QUE_TU_CONTRASENYA_DEBE_TENER_AL_MENOS)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: "flex-start", marginTop: 10, marginBottom: 15 },
});
