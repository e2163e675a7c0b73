import { createRef } from "react";
import { Platform, StyleSheet, Text, TextInput, View } from "react-native";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import type { TolServiceError } from "#/core/requests/TolServiceError";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { I18nConstants } from "#/i18n/I18nConstants";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { LiveText } from "#/ui/text/LiveText";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { dropEarlierAddresses } from "../data/deliveryZone";
import { TolAddressUtils } from "../services/TolAddressUtils";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** `onClose` runs when the modal has gone, whatever the way. */
    SetPostalCodeModal: { onClose?: () => void } | undefined;
  }
}

const POSTAL_CODE_LENGTH = 5;
/** Android opens the keyboard only once the modal is open. */
const ANDROID_FOCUS_DELAY_MS = 300;

/** Looks up the delivery zone of a postal code; gives the text that says why there is none. */
async function findZone(postalCode: string): Promise<{ zoneId: string } | { problem: TextKey }> {
  if (postalCode.length !== POSTAL_CODE_LENGTH) return { problem: "TR_INTRODUCE_UN_CODIGO_POSTAL_VALIDO" };
  const addresses = TolAddressUtils.getInstance();
  try {
    const { isValid } = await addresses.checkPostalCode(postalCode);
    if (!isValid) return { problem: "TR_ACTUALMENTE_NO_DISPONEMOS_DE_SERVICIO_DE_ENTREGA" };
  } catch (failure) {
    const isNoCode = (failure as TolServiceError | undefined)?.error?.meta.code === 400;
    return { problem: isNoCode ? "TR_INTRODUCE_UN_CODIGO_POSTAL_VALIDO" : "TR_NO_HAY_CONEXION_A_INTERNET" };
  }
  const [area] = await addresses.getZonesFromZp(postalCode);
  const zone = area?.shippingAreas?.[0]?.zone;
  const zoneId = zone?.id ?? zone?.storeCode;
  return zoneId ? { zoneId: String(zoneId) } : { problem: "TR_NO_HAY_CONEXION_A_INTERNET" };
}

type State = { postalCode: string; error: string; isLoading: boolean };

/** Lets a member without an address shop for the delivery zone of a postal code. */
export class SetPostalCodeModal extends OBBaseModal<"SetPostalCodeModal", State> {
  override state: State = { postalCode: "", error: "", isLoading: false };

  private readonly field = createRef<TextInput>();
  private focusTimer?: ReturnType<typeof setTimeout>;
  private hasGone = false;

  override componentDidMount() {
    super.componentDidMount();
    if (Platform.OS === "android") {
      this.focusTimer = setTimeout(() => this.field.current?.focus(), ANDROID_FOCUS_DELAY_MS);
    }
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.hasGone = true;
    clearTimeout(this.focusTimer);
    this.props.route.params?.onClose?.();
  }

  private onAccept = async () => {
    if (this.state.isLoading) return;
    this.setState({ isLoading: true });
    const answer = await findZone(this.state.postalCode);
    // The modal was closed meanwhile, and the choice given up with it.
    if (this.hasGone) return;
    if ("problem" in answer) return this.setState({ error: TR(I18nConstants[answer.problem]), isLoading: false });
    // Answers to earlier requests for addresses must not undo this choice.
    dropEarlierAddresses();
    AppStore.dispatch(TolUserDataReducerSliceActions.onChangeDefaultCPCode({ id: answer.zoneId }));
    await OriginalStorageModel.SelectedPostalCode.saveIntoStorage({ idZone: answer.zoneId }).catch(() => {});
    if (!this.hasGone) this.onBackPressed();
  };

  override renderContent() {
    const { postalCode, error, isLoading } = this.state;
    const label = TR(I18nConstants.TR_CODIGO);
    return (
      <View style={styles.content}>
        {this.getCloseViewComponent(styles.close)}
        {this.getHeaderImgComponent(AppImages.IMG_MODAL_POSTAL_CODE_HEADER, styles.image)}
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(I18nConstants.TR_INDICA_EL_TEU_CODI_POSTAL_PER_A_COMPRAR_ONLINE)}
        </Text>
        <Text style={this.getDescriptionStyle(styles.text)}>
          {TR(
            I18nConstants.TR_PARA_COMPRAR_ONLINE_Y_VER_LOS_ARTICULOS_DISPONIBLES_EN_TU_ZONA_INDICANOS_TU_CODIGO_POSTAL,
          )}
        </Text>
        <TextInput
          ref={this.field}
          value={postalCode}
          onChangeText={(typed) => this.setState({ postalCode: typed })}
          placeholder={label}
          placeholderTextColor={AppColors.TEXT_9997A2}
          accessibilityLabel={error ? `${label}. ${error}` : label}
          aria-invalid={!!error}
          inputMode="numeric"
          autoComplete="postal-code"
          autoCorrect={false}
          autoFocus
          returnKeyType="done"
          inputAccessoryViewButtonLabel={TR(I18nConstants.TR_ACEPTAR)}
          submitBehavior="submit"
          onSubmitEditing={this.onAccept}
          style={[styles.field, !!error && styles.wrong]}
        />
        {!!error && <LiveText style={styles.error}>{error}</LiveText>}
        <OBButton
          text={TR(I18nConstants.TR_ACEPTAR)}
          onPress={this.onAccept}
          isLoading={isLoading}
          style={styles.button}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  close: { marginTop: -6, marginBottom: 2 },
  image: { width: 140, height: 100 },
  text: { paddingBottom: 20 },
  field: {
    alignSelf: "stretch",
    padding: 0,
    paddingBottom: 5,
    textAlign: "center",
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_31,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
    borderBottomWidth: 2,
    borderBottomColor: AppColors.ORANGE_F8951D,
    outlineWidth: 0,
  },
  wrong: { borderBottomColor: AppColors.RED_CD1E13 },
  error: { ...textStyles.fieldError, alignSelf: "stretch", marginTop: 5 },
  button: { marginTop: 25 },
});
