import { Text } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openAddress } from "#/platform/links";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { OBButton } from "#/ui/widgets/OBButton";
import type { NotificationEntity } from "../model/NotificationEntity";
import { findNotificationAction } from "../services/findNotificationAction";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    NotificationDetailModal: { notification: NotificationEntity };
  }
}

/** A notification's whole text, and the way to what it is about. */
export class NotificationDetailModal extends OBBaseModal<"NotificationDetailModal"> {
  private readonly close = () => this.props.navigation.goBack();

  private readonly followLink = (url: string) =>
    openAddress(url)
      .catch(() => {})
      .then(this.close);

  override renderContent() {
    const { notification } = this.props.route.params;
    const { title, message, url } = notification;
    const action = findNotificationAction(notification, this.close);
    return (
      <>
        {this.getCloseViewComponent()}
        <Text style={this.getTitleStyle()}>{title}</Text>
        <Text style={this.getDescriptionStyle()}>{message}</Text>
        {action && (
          <OBButton text={TR(I18nConstants.TR_ACEPTAR)} onPress={() => (url ? this.followLink(url) : action())} />
        )}
      </>
    );
  }
}
