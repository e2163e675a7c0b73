import { StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    UserIssuesModal: { onClose?: () => void };
  }
}

/** Says that something is wrong with the member's registration and leads to customer support. */
export class UserIssuesModal extends OBBaseModal<"UserIssuesModal"> {
  override componentWillUnmount() {
    super.componentWillUnmount();
    this.props.route.params.onClose?.();
  }

  private openSupport() {
    this.onBackPressed();
    navigate(EScreenConstants.CUSTOMER_SUPPORT_SCREEN);
  }

  override renderContent() {
    return (
      <>
        <Text style={this.getDescriptionStyle()}>{TR(I18nConstants.TR_HAY_ALGUN_PROBLEMA_CON_TU_USUARIO)}</Text>
        <View style={styles.buttons}>
          <TextButton onPress={() => this.onBackPressed()}>{TR(I18nConstants.TR_CANCELAR)}</TextButton>
          <OBButton text={TR(I18nConstants.TR_CONTACTAR)} onPress={() => this.openSupport()} style={styles.contact} />
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end", gap: 10 },
  contact: { width: "auto", paddingHorizontal: 15 },
});
