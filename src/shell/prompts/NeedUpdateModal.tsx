import { Text } from "react-native";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { exitApp } from "#/platform/appControl";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { OBButton } from "#/ui/widgets/OBButton";
import { openStorePage } from "./openStorePage";

/** Stands in the way of a version that the chain's services no longer know: it leads to the store or out of the app. */
export class NeedUpdateModal extends OBBaseModal<"NeedUpdateModal"> {
  override backHandler = () => {
    exitApp();
    return true;
  };

  override onBackPressed() {}

  override renderContent() {
    return (
      <>
        <Text style={this.getDescriptionStyle()}>{RemoteConfig.getUpdateText()}</Text>
        <OBButton text={TR(I18nConstants.TR_ACEPTAR)} onPress={() => openStorePage(RemoteConfig.getUpdateURL())} />
      </>
    );
  }
}
