import { useEffect } from "react";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { platformWord } from "#/platform/device";
import { openAppSettings } from "#/platform/links";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { OptionSelectionModalTemplate } from "#/ui/modals/OptionSelectionModalTemplate";
import { NotificationsUtils } from "../services/NotificationsUtils";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    NotificationsRequestDecisionModal: { body: string };
  }
}

/** Offers, once a month, to switch notifications on. Opening it counts as having asked. */
export function NotificationsRequestDecisionModal({
  route,
  navigation,
}: ScreenProps<"NotificationsRequestDecisionModal">) {
  useEffect(() => {
    const lastMonthNotificationModalHasBeenShown = new Date().getMonth();
    OriginalStorageModel.Settings.saveIntoStorage({ lastMonthNotificationModalHasBeenShown }).catch(() => {});
  }, []);

  async function enable() {
    // An iPhone asks only once, Android twice at most. After that only the phone's settings change the choice.
    const ask = () => NotificationsUtils.requestPermission().catch(() => undefined);
    if (platformWord() === "ios" || (await ask()) === "blocked") await openAppSettings().catch(() => {});
    navigation.goBack();
  }

  return (
    <OBModalWrapper cancelable={false}>
      <OptionSelectionModalTemplate
        title={TR(I18nConstants.TR_NOMBRE_APP)}
        body={route.params.body}
        textButtonLeft={TR(I18nConstants.TR_CANCELAR)}
        onPressButtonLeft={() => navigation.goBack()}
        textButtonRight={TR(I18nConstants.TR_HABILITAR_NOTIFICACIONES)}
        onPressButtonRight={enable}
      />
    </OBModalWrapper>
  );
}
