import { StyleSheet, Text } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useHiddenDeviceId } from "#/ui/layout/useHiddenDeviceId";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { InfoModalTemplate } from "./InfoModalTemplate";
import { OBModalWrapper } from "./OBModalWrapper";
import { TapArea } from "./TapArea";

const TAPS_FOR_DEVICE_ID = 10;

export type ErrorDialogModalParams = {
  title?: string;
  body?: string;
  /** Ten taps on the message show the device's id, for the customer service to ask for. */
  hiddenId?: boolean;
};

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ErrorDialogModal: ErrorDialogModalParams;
  }
}

/** What went wrong, with one button. */
export function ErrorDialogModal({ route: { params } }: ScreenProps<"ErrorDialogModal">) {
  const { deviceId, onTap } = useHiddenDeviceId(TAPS_FOR_DEVICE_ID);
  return (
    <OBModalWrapper cancelable>
      <TapArea onTap={params.hiddenId ? onTap : undefined}>
        <InfoModalTemplate
          title={params.title}
          body={params.body}
          textButton={TR(I18nConstants.TR_ACEPTAR)}
          onPress={goBack}
        />
      </TapArea>
      {params.hiddenId && !!deviceId && <Text style={styles.id}>ID: {deviceId}</Text>}
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({
  id: {
    textAlign: "center",
    fontFamily: AppFonts.Nunito_Light,
    fontSize: AppFontSizes.SIZE_12,
    lineHeight: 16,
    color: AppColors.TEXT_3A3A41,
    marginTop: 15,
  },
});
