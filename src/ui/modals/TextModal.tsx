import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { InfoModalTemplate } from "./InfoModalTemplate";
import { OBModalWrapper } from "./OBModalWrapper";

export type TextModalParams = {
  text?: string;
  title?: string;
  acceptText?: string;
  /** Replaces closing: the modal stays until the action goes back itself. */
  onPress?: () => void;
  cancelable?: boolean;
  withoutImage?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
};

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    TextModal: TextModalParams;
  }
}

/** A message with one button. */
export function TextModal({ route: { params } }: ScreenProps<"TextModal">) {
  return (
    <OBModalWrapper cancelable={params.cancelable}>
      <InfoModalTemplate
        image={params.withoutImage ? undefined : AppImages.IC_INFO_CIRCLE}
        imageStyle={styles.icon}
        title={params.title || TR(I18nConstants.TR_NOMBRE_APP)}
        body={params.text}
        textButton={params.acceptText || TR(I18nConstants.TR_ACEPTAR)}
        onPress={params.onPress || goBack}
        buttonStyle={params.buttonStyle}
      />
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({ icon: { tintColor: AppColors.TEXT_F8951D } });
