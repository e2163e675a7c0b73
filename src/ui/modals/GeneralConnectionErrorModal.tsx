import { useEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import { endBackPause, goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { InfoModalTemplate } from "./InfoModalTemplate";
import { OBModalWrapper } from "./OBModalWrapper";

const DISMISS_DELAY_MS = 100;

export type GeneralConnectionErrorModalParams = {
  /** The failure that led here; never shown. */
  error?: unknown;
  messages?: { general?: string };
  /** Runs once the modal has gone, for example to leave the screen that could not load. */
  onDismiss?: () => void;
};

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    GeneralConnectionErrorModal: GeneralConnectionErrorModalParams;
  }
}

/** Tells that the connection, or the service behind it, failed. */
export function GeneralConnectionErrorModal({ route: { params } }: ScreenProps<"GeneralConnectionErrorModal">) {
  const { messages, onDismiss } = params;
  useOnDismiss(onDismiss);
  return (
    <OBModalWrapper>
      <InfoModalTemplate
        image={AppImages.IC_WARNING_TRIANGLE}
        imageStyle={styles.icon}
        title={messages ? messages.general : TR(I18nConstants.TR_UPS_ALGO_VA_MAL_PONTE_EN_CONTACTO_CON_NOSOTROS)}
        titleStyle={styles.title}
        textButton={TR(I18nConstants.TR_OK).toUpperCase()}
        onPress={goBack}
      />
    </OBModalWrapper>
  );
}

/** A further failure reuses the open modal. If it brings no callback, the earlier one still runs. */
function useOnDismiss(onDismiss?: () => void) {
  const latest = useRef(onDismiss);
  useEffect(() => {
    if (onDismiss) latest.current = onDismiss;
  }, [onDismiss]);

  useEffect(
    () => () => {
      setTimeout(() => {
        // The callback mostly goes back too, right after the tap that closed the modal.
        endBackPause();
        latest.current?.();
      }, DISMISS_DELAY_MS);
    },
    [],
  );
}

const styles = StyleSheet.create({
  icon: { width: 45, height: 45 },
  title: { fontSize: AppFontSizes.SIZE_16, lineHeight: 22, marginTop: 0, marginBottom: 20 },
});
