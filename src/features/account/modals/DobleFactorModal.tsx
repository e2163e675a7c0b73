import { Image, StyleSheet, Text } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { StringUtils } from "#/ui/format/StringUtils";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";
import { CodeInput } from "../components/CodeInput";
import type { PendingLogin } from "../model/UserLogin";
import { useDobleFactorModalController } from "./useDobleFactorModalController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    DobleFactorModal: PendingLogin;
  }
}

/** Asks for the code that the service has sent by e-mail before it lets the member in. */
export function DobleFactorModal(props: ScreenProps<"DobleFactorModal">) {
  const controller = useDobleFactorModalController(props);
  const { text, isValid, isLoading, onSendCode } = controller;
  return (
    <OBModalWrapper cancelable>
      <Image source={AppImages.IC_DOBLE_FACTOR} style={styles.image} />
      <Text accessibilityRole="header" style={styles.title}>
        {TR(I18nConstants.TR_INTRODUCE_EL_CODIGO)}
      </Text>
      <Text style={styles.text}>{TR(I18nConstants.TR_INTRODUCE_EL_CODIGO_DE_VERIFICACION)}</Text>
      <Text style={styles.email}>{StringUtils.breakAfterAt(props.route.params.emailTo ?? "")}</Text>
      <CodeInput
        text={text}
        onChangeDigit={controller.onChangeDigit}
        onPaste={controller.onPasteDigit}
        onSubmitEditing={() => isValid && onSendCode()}
        style={styles.code}
      />
      <TextButton
        underline
        onPress={controller.onSendNewCode}
        style={styles.newCode}
        textStyle={textStyles.smallTextButton}
      >
        {TR(I18nConstants.TR_SOLICITAR_NUEVO_CODIGO)}
      </TextButton>
      <OBButton
        text={TR(I18nConstants.TR_ACEPTAR)}
        onPress={onSendCode}
        enabled={isValid}
        touchable={!isValid}
        isLoading={isLoading}
      />
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({
  image: { width: 70, height: 70, alignSelf: "center", resizeMode: "contain", marginBottom: 15 },
  title: { ...textStyles.sectionTitle, color: AppColors.TEXT_4C4B55, textAlign: "center", marginBottom: 10 },
  text: { ...textStyles.body, color: AppColors.TEXT_4C4B55, textAlign: "center", marginBottom: 5 },
  email: { ...textStyles.rowLabel, textAlign: "center" },
  code: { marginTop: 20 },
  newCode: { alignSelf: "center", marginVertical: 20 },
});
