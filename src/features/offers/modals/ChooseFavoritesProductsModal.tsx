import { Image, StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { MasterDataSliceActions } from "#/core/state/MasterDataReducer";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBButton } from "#/ui/widgets/OBButton";
import { checkUserPermission, showSegmentationDialog } from "../services/checkUserPermission";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ChooseFavoritesProductsModal: { onClose?: () => void };
  }
}

/** Invites the member to choose their next favourite products. */
export class ChooseFavoritesProductsModal extends OBBaseModal<"ChooseFavoritesProductsModal"> {
  override backHandler = () => false;

  override componentDidMount() {
    super.componentDidMount();
    const dates = { chooseFavoritesProducts: new Date() };
    OriginalStorageModel.ShownModalsDates.saveIntoStorage(dates).catch(() => {});
    AppStore.dispatch(MasterDataSliceActions.updateShownModalDates({ dates }));
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.props.route.params.onClose?.();
  }

  override onBackPressed() {
    super.onBackPressed();
    AnalyticsEvents.FAVORITO.CERRAR_POPUP_MF.eventTrack();
  }

  private choose() {
    if (checkUserPermission(undefined, false)) {
      AnalyticsEvents.FAVORITO.VER_EDITAR_SELECCION_MF.eventTrack();
      navigate(EScreenConstants.MIS_FAVORITES_SELECTED_SCREEN);
    } else {
      this.props.navigation.goBack();
      showSegmentationDialog();
    }
  }

  override renderContent() {
    return (
      <View style={styles.content}>
        {this.getCloseViewComponent()}
        <Image source={AppImages.IMG_MIS_FAVORITOS_TEXT} style={styles.name} />
        <Text style={this.getDescriptionStyle()}>{TR(I18nConstants.TR_ELIGE_HASTA_9_PRODUCTOS)}</Text>
        <OBButton
          text={TR(I18nConstants.TR_ELIGE_TUS_FAVORITOS)}
          numberOfLines={0}
          onPress={() => this.choose()}
          style={styles.button}
        />
        <Image source={AppImages.IMG_MIS_FAVORITOS_WOMEN} style={styles.picture} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  name: { width: 185, height: 80, resizeMode: "contain", tintColor: AppColors.BLACK_000, marginBottom: 15 },
  button: { width: "85%" },
  picture: {
    width: "100%",
    maxWidth: 250,
    height: "auto",
    // Phones would take the height from the width before `maxWidth`.
    maxHeight: 260,
    aspectRatio: 250 / 260,
    marginTop: 10,
    marginBottom: -20,
  },
});
