import { Text, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { whenInFront } from "#/core/navigation/whenInFront";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openWifiSettings } from "#/platform/links";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { TwoButtonsSelectionRow } from "#/ui/modals/TwoButtonsSelectionRow";
import { AppColors } from "#/ui/theme/AppColors";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBButton } from "#/ui/widgets/OBButton";
import type { Section } from "../model/Turn";
import { cancelTurn, takeTurn } from "../services/turns";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ActivateWiFiModal: undefined;
    ConfirmTurnModal: {
      /** The id under which the turn is taken, or was. */
      device: string;
      section: Section;
    } & ({ action: "add"; shop: string } | { action: "remove" });
    InfoTurnModal: {
      /** The counter's name. */
      title: string;
      /** How many wait there. */
      value: number;
    };
  }
}

/** Tells which Wi-Fi a turn needs. */
export class ActivateWiFiModal extends OBBaseModal<"ActivateWiFiModal"> {
  override renderContent() {
    return (
      <>
        {this.getCloseViewComponent()}
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(I18nConstants.TR_ALERTA_WIFI_RUVIZI_TITULO)}
        </Text>
        <Text style={this.getDescriptionStyle()}>{TR(I18nConstants.TR_ALERTA_WIFI_RUVIZI_MENSAJE)}</Text>
        <OBButton
          text={TR(I18nConstants.TR_ALERTA_WIFI_RUVIZI_ACCION)}
          onPress={() => openWifiSettings().catch(() => {})}
        />
      </>
    );
  }
}

/** Takes a turn at a counter, or gives it back, once the customer has agreed. */
export class ConfirmTurnModal extends OBBaseModal<"ConfirmTurnModal", { loading: boolean }> {
  override state = { loading: false };

  /**
   * Whether the customer still looks at this dialog, or at the counters below it. If they have gone on, perhaps to the
   * card at the till, nothing interrupts them: the counters show the turn later.
   */
  private isWaitedFor = () => this.props.navigation.isFocused() || isRouteActive(EScreenConstants.TURN_REQUEST_SCREEN);

  private accept = async () => {
    const { params } = this.props.route;
    const { device, section } = params;
    if (this.state.loading) return;
    this.setState({ loading: true });
    try {
      const value = await (params.action === "add"
        ? takeTurn(device, params.shop, section)
        : cancelTurn(device, section));
      this.setState({ loading: false });
      if (!this.isWaitedFor()) return;
      if (this.props.navigation.isFocused()) this.onBackPressed();
      if (value !== undefined) navigate(EModalConstants.INFO_TURN_MODAL, { title: section.name, value });
    } catch {
      this.setState({ loading: false });
      if (this.isWaitedFor()) DialogUtils.showDialog(TR(I18nConstants.TR_HA_OCURRIDO_UN_ERROR_INESPERADO));
    }
  };

  override renderContent() {
    const { section, action } = this.props.route.params;
    return (
      <>
        <Text accessibilityRole="header" style={this.getTitleStyle({ paddingBottom: 30 })}>
          {action === "add"
            ? TR(I18nConstants.TR_DESEAS_PEDIR_TURNO_EN_LA_SECCION_PLACEHOLDER, section.name)
            : TR(I18nConstants.TR_ESTAS_SEGURO_DE_QUE_QUIERES_CANCELAR_EL_TURNO)}
        </Text>
        <TwoButtonsSelectionRow
          textButtonLeft={TR(I18nConstants.TR_CANCELAR)}
          onPressButtonLeft={() => this.onBackPressed()}
          textButtonRight={TR(I18nConstants.TR_ACEPTAR)}
          onPressButtonRight={this.accept}
        />
        <View style={{ position: "absolute", inset: 0, pointerEvents: this.state.loading ? "auto" : "none" }}>
          <LoadingView isShow={this.state.loading} size="small" backgroundColor={AppColors.WHITE_FFF} />
        </View>
      </>
    );
  }
}

const SHOWN_MS = 3000;

/** Says for a moment how long the queue is. */
export class InfoTurnModal extends OBBaseModal<"InfoTurnModal"> {
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    super.componentDidMount();
    this.timer = setTimeout(() => whenInFront(this.props.navigation, () => this.onBackPressed()), SHOWN_MS);
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    clearTimeout(this.timer);
  }

  override renderContent() {
    const { title, value } = this.props.route.params;
    const people =
      value === 1
        ? TR(I18nConstants.TR_HAY_1_PERSONA_EN_LA_COLA)
        : TR(I18nConstants.TR_HAY_PLACEHOLDER_PERSONAS_EN_LA_COLA, value);
    return (
      <>
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(I18nConstants.TR_SECCION_PLACEHOLDER, title)}
        </Text>
        {Number.isFinite(value) && (
          <Text style={this.getDescriptionStyle({ paddingBottom: 10 })}>
            {value === 0 ? TR(I18nConstants.TR_LA_COLA_ESTA_VACIA) : people}
          </Text>
        )}
      </>
    );
  }
}
