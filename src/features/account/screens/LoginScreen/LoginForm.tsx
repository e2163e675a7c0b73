import { useRef, useState } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { AppTextField } from "#/ui/widgets/AppTextField";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { PasswordField } from "#/ui/widgets/PasswordField";
import { TextButton } from "#/ui/widgets/TextButton";
import { WarningBoxWithTitle } from "#/ui/widgets/WarningBoxWithTitle";
import { ExtraIdentificationType } from "../../model/UserLogin";
import type { LoginFormState } from "./useLoginForm";

type Props = {
  loginForm: LoginFormState;
  onAccederPress: () => void;
  showAddExtraIdentificationModal: (type: ExtraIdentificationType, forActivation: boolean) => void;
  /** The sensor that opens the stored login; empty for none. */
  extraIdentification: ExtraIdentificationType | "";
};

export function LoginForm({ loginForm, onAccederPress, showAddExtraIdentificationModal, extraIdentification }: Props) {
  const [isPasswordVisible, setIsPasswordVisible] = useState(false);
  const passwordField = useRef<TextInput>(null);
  const isNew = usesNewService();
  return (
    <View role="form" style={styles.form}>
      <AppTextField
        label={TR(isNew ? I18nConstants.TR_EMAIL_NIF_EMAIL : I18nConstants.TR_DNI_O_NO_SOCIO)}
        value={loginForm.userIdentification}
        error={loginForm.userIdentificationError}
        onChangeText={loginForm.setUserIdentification}
        autoComplete="username"
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <PasswordField
        ref={passwordField}
        style={styles.password}
        label={TR(I18nConstants.TR_CONTRASENYA)}
        value={loginForm.password}
        error={loginForm.passwordError}
        onChangeText={loginForm.setPassword}
        isVisible={isPasswordVisible}
        onChangeVisible={() => setIsPasswordVisible(!isPasswordVisible)}
        returnKeyType="done"
        returnKeyLabel={TR(I18nConstants.TR_ACEPTAR)}
        onSubmitEditing={onAccederPress}
      >
        {extraIdentification !== "" && (
          <SensorIcon type={extraIdentification} onPress={(type) => showAddExtraIdentificationModal(type, false)} />
        )}
      </PasswordField>
      <TextButton
        underline
        onPress={() => navigate(EModalConstants.RECOVER_PASSWORD_MODAL)}
        style={styles.forgotten}
        textStyle={styles.forgottenText}
      >
        {TR(I18nConstants.TR_HE_OLVIDADO_MI_CONTRASENYA)}
      </TextButton>
      <WarningBoxWithTitle
        title={TR(I18nConstants.TR_INFORMACION_SOBRE_TU_CONTRASENYA)}
        body={TR(I18nConstants.TR_RECUERDA_QUE_TU_CONTRASENYA_DEBE_TENER_AL_MENOS)}
      />
      <OBButton
        text={TR(I18nConstants.TR_ACCEDER)}
        onPress={onAccederPress}
        enabled={loginForm.isValid}
        touchable={!loginForm.isValid}
      />
    </View>
  );
}

type SensorIconProps = { type: ExtraIdentificationType; onPress: (type: ExtraIdentificationType) => void };

function SensorIcon({ type, onPress }: SensorIconProps) {
  const isFace = type === ExtraIdentificationType.FACE_ID;
  return (
    <OBTouchableImage
      source={isFace ? AppImages.IC_FACE_ID : AppImages.IC_FOOTPRINT}
      onPress={() => onPress(isFace ? ExtraIdentificationType.FACE_ID : ExtraIdentificationType.TOUCH_ID)}
      accessibilityLabel={TR(isFace ? I18nConstants.TR_USAR_FACE_ID : I18nConstants.TR_USAR_TOUCH_ID)}
    />
  );
}

const styles = StyleSheet.create({
  form: { gap: 20, marginTop: 25 },
  password: { marginTop: 5 },
  forgotten: { alignSelf: "flex-end", marginTop: -4 },
  forgottenText: { fontSize: AppFontSizes.SIZE_14 },
});
