/*
 * A modal that sends the member to the system's NFC settings. The firstTime parameter decides
 * between an invitation with a single button and a notice with a cancel button beside it, each
 * with its own three texts. Mounting the invitation records it as shown, and unmounting in either
 * form runs the caller's onClose.
 */
import { Platform, StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { AppStore } from "#/core/state/AppStore";
import { MasterDataSliceActions } from "#/core/state/MasterDataReducer";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openNfcSettings } from "#/platform/nfc";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBButton } from "#/ui/widgets/OBButton";

type Params = {
  /** The invitation after the start; else the notice that saving a voucher needs NFC. */
  firstTime: boolean;
  /**
   * Runs when the modal unmounts, whichever button closed it, so it does not tell whether the
   * member went to the settings.
   */
  onClose?: () => void;
};

/**
 * Merges the route into the app's parameter list, so that navigating to it and reading
 * route.params are type-checked.
 */
declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ActivateNFCModal: Params;
  }
}

/** Asks the member to switch on NFC, which hands vouchers and discounts over at the till. */
export class ActivateNFCModal extends OBBaseModal<"ActivateNFCModal"> {
  override backHandler = () => false;

  override componentDidMount() {
    super.componentDidMount();
    // Recorded on mounting, so it counts as shown whatever the member does next. The notice leaves
    // that mark alone.
    if (this.props.route.params.firstTime) AppStore.dispatch(MasterDataSliceActions.updateNfcModalAsShown());
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.props.route.params.onClose?.();
  }

  private openSettings() {
    // Tracked before the platform check, so presses on other platforms count too.
    AnalyticsEvents.NFC.LANZAR_CONFIGURACION.eventTrack();
    if (Platform.OS !== "android") return;
    // The modal closes without waiting for the settings to open, and a failure to open them is
    // swallowed.
    openNfcSettings().catch(() => {});
    this.onBackPressed();
  }

  override renderContent() {
    const { firstTime } = this.props.route.params;
    // Both tables are declared below the class. That works because this runs only on rendering,
    // when the module has finished loading; read during loading, they would throw.
    const [title, first, second] = firstTime ? INVITATION : NOTICE;
    return (
      <View style={styles.content}>
        {this.getCloseViewComponent()}
        {this.getHeaderImgComponent(AppImages.IC_NFC, styles.icon)}
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(title)}
        </Text>
        <Text style={this.getDescriptionStyle(styles.firstText)}>{TR(first)}</Text>
        <Text style={this.getDescriptionStyle()}>{TR(second)}</Text>
        {firstTime ? (
          <OBButton text={TR(I18nConstants.TR_IR_A_AJUSTES)} onPress={() => this.openSettings()} />
        ) : (
          <View style={styles.buttons}>
            <OBButton
              text={TR(I18nConstants.TR_CANCELAR)}
              enabled={false}
              onPress={() => this.onBackPressed()}
              style={styles.button}
            />
            <OBButton
              text={TR(I18nConstants.TR_ACTIVAR_NFC)}
              numberOfLines={2}
              onPress={() => this.openSettings()}
              style={styles.button}
            />
          </View>
        )}
      </View>
    );
  }
}

/**
 * The order matters: title, first paragraph, second paragraph. As const keeps it a tuple of exact
 * keys, so taking it apart gives three definite values.
 */
const INVITATION = [
  I18nConstants.TR_ACTIVAR_NFC,
  I18nConstants.TR_ACTIVA_EL_NFC_DE_TU_TELEFONO,
  I18nConstants.TR_ACCEDE_DESDE_LA_SECCION_DE_AJUSTES,
] as const;
const NOTICE = [
  I18nConstants.TR_NFC_DESACTIVADO,
  I18nConstants.TR_GRACIAS_AL_NFC_PODRAS_CANJEAR_TUS_CHEQUES_Y_DESCUENTOS,
  I18nConstants.TR_ACTIVALO_DESDE_LA_SECCION_DE_AJUSTES,
] as const;

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  icon: { tintColor: AppColors.GREY_505050 },
  firstText: { paddingBottom: 10 },
  buttons: { width: "100%", flexDirection: "row", gap: 10 },
  button: { flex: 1 },
});
