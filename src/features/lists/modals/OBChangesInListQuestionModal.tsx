import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { whenInFront } from "#/core/navigation/whenInFront";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppColors } from "#/ui/theme/AppColors";
import { OBToast } from "#/ui/toast/OBToast";
import { BorderedButton } from "#/ui/widgets/BorderedButton";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";
import type { ShoppingList } from "../model/ShoppingList";
import { TolListUtils } from "../services/TolListUtils";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** The list as it was changed. */
    OBChangesInListQuestionModal: { newList?: ShoppingList } | undefined;
  }
}

/** Asks what to do with the unsaved changes of a list. */
export class OBChangesInListQuestionModal extends OBBaseModal<"OBChangesInListQuestionModal", { isLoading: boolean }> {
  override state = { isLoading: false };

  override backHandler = () => this.state.isLoading;

  override onBackPressed() {
    if (!this.state.isLoading) super.onBackPressed();
  }

  private async save(list: ShoppingList) {
    this.setState({ isLoading: true });
    try {
      await TolListUtils.getInstance().editList(list);
      whenInFront(this.props.navigation, () => {
        this.props.navigation.goBack();
        OBToast.show(TR(I18nConstants.TR_LISTA_GUARDADA));
      });
    } catch (failure) {
      DialogUtils.showGeneralConnectionErrorModal(failure);
    }
    this.setState({ isLoading: false });
  }

  private saveAsNew(list: ShoppingList) {
    this.onBackPressed();
    navigate(EScreenConstants.ADD_NEW_LIST_SCREEN, { editMode: false, listToEdit: list });
  }

  override renderContent() {
    const { newList } = this.props.route.params ?? {};
    if (!newList) return null;
    return (
      <>
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {newList.name}
        </Text>
        <Text style={this.getDescriptionStyle(styles.text)}>
          {TR(I18nConstants.TR_HAS_REALIZADO_CAMBIOS_EN_LA_LISTA)}
        </Text>
        <Text style={this.getDescriptionStyle()}>{TR(I18nConstants.TR_QUE_DESEAS_HACER)}</Text>
        {this.state.isLoading ? (
          <ActivityIndicator size="large" color={AppColors.ORANGE_F8951D} />
        ) : (
          <>
            <View style={styles.buttons}>
              <BorderedButton
                text={TR(I18nConstants.TR_DESCARTAR)}
                onPress={() => this.onBackPressed()}
                style={styles.discard}
              />
              <OBButton text={TR(I18nConstants.TR_GUARDAR)} onPress={() => this.save(newList)} style={styles.save} />
            </View>
            <TextButton onPress={() => this.saveAsNew(newList)} style={styles.asNew}>
              {TR(I18nConstants.TR_GUARDAR_COMO_NUEVA_LISTA)}
            </TextButton>
          </>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  text: { paddingBottom: 10 },
  buttons: { flexDirection: "row", alignItems: "center", gap: 20 },
  discard: { flex: 1, marginRight: 0 },
  save: { flex: 1 },
  asNew: { alignSelf: "center", marginTop: 20 },
});
