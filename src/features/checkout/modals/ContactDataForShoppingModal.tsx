import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { AppStore } from "#/core/state/AppStore";
import { TolUserServices } from "#/features/account/services/TolUserServices";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { AppTextField } from "#/ui/widgets/AppTextField";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";

type State = { phone: string; error: string; isBusy: boolean };

/** Asks for the phone on which the store may call about an order. */
export class ContactDataForShoppingModal extends OBBaseModal<"ContactDataForShoppingModal", State> {
  override state: State = {
    phone: AppStore.getState().TolUserDataReducer.personalInfo.phone1 ?? "",
    error: "",
    isBusy: false,
  };

  private hasGone = false;

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.hasGone = true;
  }

  override onBackPressed() {
    if (!this.state.isBusy) super.onBackPressed();
  }

  override getRootContentExtraScrollViewStyle() {
    return styles.top;
  }

  /** Goes on when the modal is closed meanwhile, and also tells the outcome then. */
  private save = async () => {
    const { phone, isBusy } = this.state;
    if (isBusy) return;
    if (!CommonUtils.isValidPhoneNumber(phone)) {
      this.setState({ error: TR(I18nConstants.TR_INTRODUCE_UN_TELEFONO_VALIDO) });
      return;
    }
    this.setState({ error: "", isBusy: true });
    try {
      await TolUserServices.getInstance().updatePhone(phone);
      if (!this.hasGone) this.props.navigation.goBack();
      DialogUtils.showDialog(TR(I18nConstants.TR_ACTUALIZADO_CORRECTAMENTE));
    } catch (failure) {
      if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
      DialogUtils.showDialog(TR(I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_LLEVAR_A_CABO_LA_ACTUALIZACION));
      this.setState({ isBusy: false });
    }
  };

  override renderContent() {
    const { phone, error, isBusy } = this.state;
    return (
      <View style={styles.content}>
        {this.getHeaderImgComponent(AppImages.IC_PHONE_LOGO)}
        <OBTouchableImage
          onPress={() => this.props.navigation.goBack()}
          style={styles.cross}
          touchableStyle={styles.close}
          touchableProps={{ hitSlop: 14 }}
        />
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(I18nConstants.TR_DATOS_DE_CONTACTO)}
        </Text>
        <Text style={this.getDescriptionStyle()}>
          {TR(I18nConstants.TR_NECESITAMOS_TU_TELEFONO_DE_CONTACTO_PARA_PODER_CONTACTAR_CONTIGO)}
        </Text>
        <AppTextField
          label={TR(I18nConstants.TR_TELEFONO_CONTACTO_TIENDA_ONLINE)}
          value={phone}
          error={error}
          onChangeText={(typed) => this.setState({ phone: typed })}
          keyboardType="number-pad"
          autoComplete="tel-national"
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="done"
          onSubmitEditing={this.save}
          style={styles.field}
        />
        {isBusy ? (
          <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D} style={styles.busy} />
        ) : (
          <OBButton text={TR(I18nConstants.TR_GUARDAR)} onPress={this.save} />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  top: { justifyContent: "flex-start" },
  content: { alignItems: "center" },
  close: { position: "absolute", top: 0, right: 0 },
  cross: { width: 16, height: 16, tintColor: AppColors.ORANGE_F8951D },
  field: { alignSelf: "stretch", marginBottom: 25 },
  busy: { height: 52 },
});
