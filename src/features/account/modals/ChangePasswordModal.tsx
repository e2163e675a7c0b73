import { useRef } from "react";
import { StyleSheet, type TextInput } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { ModalHeader } from "#/ui/modals/ModalHeader";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppImages } from "#/ui/theme/AppImages";
import { OBButton } from "#/ui/widgets/OBButton";
import { CardLoadingView } from "#/ui/widgets/OBCard";
import { PasswordField } from "#/ui/widgets/PasswordField";
import { useChangePasswordModalController } from "./useChangePasswordModalController";

/** A new password for the member. The old member service also wants the current one. */
export function ChangePasswordModal(props: ScreenProps<"ChangePasswordModal">) {
  const controller = useChangePasswordModalController(props);
  const newPasswordField = useRef<TextInput>(null);
  const confirmationField = useRef<TextInput>(null);
  return (
    <OBModalWrapper cancelable>
      <ModalHeader image={AppImages.IC_UPDATE_PASSWORD} title={TR(I18nConstants.TR_CONTRASENYA)} />
      {!usesNewService() && (
        <PasswordField
          label={TR(I18nConstants.TR_CONTRASENYA_ACTUAL)}
          value={controller.currentPassword}
          error={controller.currentPasswordError}
          onChangeText={controller.onChangeCurrentPassword}
          isVisible={controller.currentPasswordVisible}
          onChangeVisible={controller.changeCurrentPasswordVisible}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => newPasswordField.current?.focus()}
          style={styles.field}
        />
      )}
      <PasswordField
        ref={newPasswordField}
        label={TR(I18nConstants.TR_NUEVA_CONTRASENYA)}
        value={controller.newPassword}
        error={controller.newPasswordError}
        onChangeText={controller.onChangeNewPassword}
        isVisible={controller.newPasswordVisible}
        onChangeVisible={controller.onChangeNewPasswordVisible}
        autoComplete="new-password"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={(event) => {
          controller.onSubmitNewPassword(event);
          confirmationField.current?.focus();
        }}
        style={styles.field}
      />
      <PasswordField
        ref={confirmationField}
        label={TR(I18nConstants.TR_CONFIRMAR_NUEVA_CONTRASENYA)}
        value={controller.newPasswordConfirm}
        error={controller.newPasswordConfirmError}
        onChangeText={controller.onChangeNewPasswordConfirm}
        isVisible={controller.newPasswordConfirmVisible}
        onChangeVisible={controller.onChangeNewPasswordConfirmVisible}
        autoComplete="new-password"
        returnKeyType="done"
        onSubmitEditing={controller.onSubmitNewPasswordConfirm}
        style={styles.field}
      />
      <OBButton text={TR(I18nConstants.TR_CAMBIAR)} onPress={controller.tryToUpdatePassword} style={styles.button} />
      {controller.loading && <CardLoadingView />}
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({ field: { marginBottom: 25 }, button: { marginTop: 5 } });
