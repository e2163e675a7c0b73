import { StyleSheet, Text, View } from "react-native";
import { AppStore } from "#/core/state/AppStore";
import { MasterDataSliceActions } from "#/core/state/MasterDataReducer";
import { I18nConstants } from "#/i18n/I18nConstants";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { authenticate, release } from "#/platform/biometrics";
import { platformWord } from "#/platform/device";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { LiveText } from "#/ui/text/LiveText";
import { AppImages } from "#/ui/theme/AppImages";
import { OBButton } from "#/ui/widgets/OBButton";
import { RowStructure } from "#/ui/widgets/RowStructure";
import { TextButton } from "#/ui/widgets/TextButton";
import { ExtraIdentificationType } from "../model/UserLogin";
import { LoginUtils } from "../services/LoginUtils";

type AddExtraIdentificationModalParams = {
  /** Asks first whether to log in by the sensor from now on. Otherwise the sensor's check begins at once. */
  forActivation?: boolean;
  /** "Face ID" checks the face, everything else a finger. */
  extraIdentificationType?: string;
  /** Runs after a check that succeeded, before the modal closes. */
  onActivatePressed?: () => unknown;
  /** Runs when the member declines; true keeps the modal open. */
  onCancelPressed?: () => unknown;
  /** Runs when the modal has gone, whatever the way. */
  onClose?: () => void;
};

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    AddExtraIdentificationModal: AddExtraIdentificationModalParams;
  }
}

type SensorTexts = Record<"offerTitle" | "offer" | "checkTitle" | "check" | "notStored", TextKey> & { image: number };

const FINGER: SensorTexts = {
  image: AppImages.IC_FOOTPRINT,
  offerTitle: I18nConstants.TR_USAR_TOUCH_ID,
  offer: I18nConstants.TR_PROTEJA_SU_CUENTA_HUELLA_DACTILAR,
  checkTitle: I18nConstants.TR_ACTIVAR_HUELLA,
  check: I18nConstants.TR_SITUA_TU_HUELLA_EN_EL_SENSOR,
  notStored: I18nConstants.TR_NO_HA_SIDO_POSIBLE_CONFIGURAR_EL_TOUCH_ID,
};

const FACE: SensorTexts = {
  image: AppImages.IC_FACE_ID,
  offerTitle: I18nConstants.TR_USAR_FACE_ID,
  offer: I18nConstants.TR_PROTEJA_SU_CUENTA_FACE_ID,
  checkTitle: I18nConstants.TR_ACTIVAR_FACE_ID,
  check: I18nConstants.TR_USA_SU_ROSTRO_PARA_CONFIRMAR,
  notStored: I18nConstants.TR_NO_HA_SIDO_POSIBLE_CONFIGURAR_EL_FACE_ID,
};

const ATTEMPT_TEXTS: Record<string, TextKey | undefined> = {
  AuthenticationNotMatch: I18nConstants.TR_LA_HUELLA_IDENTIFICADA_ES_DISTINTA,
  DeviceLocked: I18nConstants.TR_DEMASIADOS_INTENTOS_PARA_IDENTIFICARTE,
  AuthenticationFailed: I18nConstants.TR_DEMASIADOS_INTENTOS_PARA_IDENTIFICARTE,
};

type State = {
  /** The sensor's check runs or has run. */
  useExtraID: boolean;
  descriptionText: string;
};

/** Checks the member by the phone's fingerprint or face sensor and makes it the way to log in. */
export class AddExtraIdentificationModal extends OBBaseModal<"AddExtraIdentificationModal", State> {
  private readonly isFace = this.props.route.params.extraIdentificationType === ExtraIdentificationType.FACE_ID;
  private readonly texts = this.isFace ? FACE : FINGER;

  override state: State = this.props.route.params.forActivation
    ? { useExtraID: false, descriptionText: TR(this.texts.offer) }
    : { useExtraID: true, descriptionText: TR(this.texts.check) };

  override componentDidMount() {
    super.componentDidMount();
    if (this.props.route.params.forActivation) {
      AppStore.dispatch(MasterDataSliceActions.updateExtraIdentificationModalAsShown());
    } else this._onActivatePress();
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    release();
    this.props.route.params.onClose?.();
  }

  /** Only an answer closes this modal, not a tap beside it. */
  override onBackPressed() {}

  /** The callback may have opened another screen already, which must stay. */
  private close() {
    if (this.props.navigation.isFocused()) super.onBackPressed();
  }

  _onActivatePress = async () => {
    const description = TR(this.texts.check);
    this.setState({ useExtraID: true, descriptionText: description });
    try {
      const cancelText = TR(I18nConstants.TR_CANCELAR);
      await authenticate({ description, cancelText, fallbackEnabled: true, onAttempt: this.showFailure });
    } catch (failure) {
      this.showFailure(failure as Error);
      release();
      return;
    }
    release();
    await this.storeType().catch(() => DialogUtils.showDialog(TR(this.texts.notStored)));
  };

  private async storeType() {
    const finger = platformWord() === "ios" ? ExtraIdentificationType.TOUCH_ID : ExtraIdentificationType.FINGERPRINT;
    await LoginUtils.updateUserExtraIdentificationType(this.isFace ? ExtraIdentificationType.FACE_ID : finger);
    await LoginUtils.userLoggedUsingExtraIdentification();
    await this.props.route.params.onActivatePressed?.();
    this.close();
  }

  private showFailure = ({ name }: Error) => {
    const key = ATTEMPT_TEXTS[name] ?? I18nConstants.TR_NO_HA_SIDO_POSIBLE_IDENTIFICARTE_VUELVE_A_INTENTARLO;
    this.setState({ descriptionText: TR(key) });
  };

  _onNoActivatePress = () => {
    release();
    if (this.props.route.params.onCancelPressed?.() !== true) this.close();
  };

  private getTrTitleText() {
    return TR(this.state.useExtraID ? this.texts.checkTitle : this.texts.offerTitle);
  }

  override renderContent() {
    const { useExtraID, descriptionText } = this.state;
    return (
      <View style={styles.content}>
        {this.getHeaderImgComponent(this.texts.image)}
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {this.getTrTitleText()}
        </Text>
        <LiveText style={this.getDescriptionStyle()}>{descriptionText}</LiveText>
        <RowStructure style={styles.buttons}>
          <TextButton onPress={this._onNoActivatePress}>
            {TR(useExtraID ? I18nConstants.TR_CANCELAR : I18nConstants.TR_NO_ACTIVAR)}
          </TextButton>
          {!useExtraID && (
            <OBButton text={TR(I18nConstants.TR_ACTIVAR)} onPress={this._onActivatePress} style={styles.activate} />
          )}
        </RowStructure>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  buttons: { justifyContent: "center", gap: 20, paddingVertical: 0 },
  activate: { flex: 1, width: "auto" },
});
