import { Text } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openAppSettings } from "#/platform/links";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { OBButton } from "#/ui/widgets/OBButton";

/** Asks a customer to turn notifications on, which say when it is their turn at a counter. */
export class ActivateNotificationsModal extends OBBaseModal<"ActivateNotificationsModal"> {
  override renderContent() {
    return (
      <>
        {this.getCloseViewComponent()}
        <Text style={this.getTitleStyle({ paddingBottom: 30 })}>
          {TR(I18nConstants.TR_ALERTA_ACTIVA_NOTIFICACIONES)}
        </Text>
        <OBButton text={TR(I18nConstants.TR_ACTIVAR)} onPress={() => openAppSettings().catch(() => {})} />
      </>
    );
  }
}
