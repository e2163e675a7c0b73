import { CommonActions } from "@react-navigation/native";
import { Text, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate, navigationRef } from "#/core/navigation/navigationRef";
import { AppLoadingSliceActions } from "#/core/state/AppLoadingReducer";
import { AppStore } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { BigImageTextSectionAndButtonsTemplate } from "#/ui/modals/BigImageTextSectionAndButtonsTemplate";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { RadioOptionSelectionModalTemplate } from "#/ui/modals/RadioOptionSelectionModalTemplate";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToast } from "#/ui/toast/OBToast";
import { OBButton } from "#/ui/widgets/OBButton";

const openSample = (name: string) => navigationRef.dispatch(CommonActions.navigate(name));
const longText = () => Array(8).fill(TR(I18nConstants.TR_EN_PROCESO_COMPRAS_DEL_MES_NO_ACTUALIZADAS)).join("\n");

/** What opens each modal, by the name of its button. */
export const modalSamples: Record<string, () => void> = {
  showDialog: () => DialogUtils.showDialog(TR(I18nConstants.TR_EN_PROCESO_COMPRAS_DEL_MES_NO_ACTUALIZADAS)),
  "showDialog, not cancelable": () => DialogUtils.showDialog("<b>Importante:</b> lee esto", goBack, undefined, false),
  "showDialog, very long": () => DialogUtils.showDialog(longText()),
  showCompleteDialog: () =>
    DialogUtils.showCompleteDialog("¿Quieres cerrar sesión?", goBack, TR(I18nConstants.TR_CERRAR_SESION)),
  showCompleteNotificationDialog: () =>
    DialogUtils.showCompleteNotificationDialog(
      "Elige tus productos",
      "Ya puedes elegirlos",
      goBack,
      "Elegir productos",
    ),
  showErrorDialog: () => DialogUtils.showErrorDialog("Usuario bloqueado", undefined, true),
  showApErrorMaxLines: DialogUtils.showApErrorMaxLines,
  showApErrorDeliveryDateFull: DialogUtils.showApErrorDeliveryDateFull,
  showGeneralConnectionErrorModal: () => DialogUtils.showGeneralConnectionErrorModal(),
  "class-style modal": () => openSample("ClassModalSample"),
  "radio options": () => openSample("RadioModalSample"),
  "big picture": () => openSample("BigPictureSample"),
  LoadingModal: () => {
    navigate(EModalConstants.LOADING_MODAL);
    setTimeout(goBack, 2000);
  },
  "loading overlay": () => {
    AppStore.dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: true, showLoading: true }));
    setTimeout(() => AppStore.dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: false })), 2000);
  },
  toast: () => OBToast.show("¡Actualizado correctamente!"),
  "picture viewer": () =>
    navigate(EScreenConstants.IMAGES_VIEWER_SCREEN, { images: ["a", "b", "c", "d"].map(picture), index: 2 }),
};

/** A drawn picture with a letter, so that the pages can be told apart. */
function picture(letter: string) {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600"><circle cx="300" cy="300" r="290" fill="#F8951D"/><text x="300" y="400" font-size="300" text-anchor="middle" fill="#fff">${letter}</text></svg>`;
  return { uri: `data:image/svg+xml,${encodeURIComponent(drawing)}` };
}

export class ClassModalSample extends OBBaseModal {
  override renderContent() {
    return (
      <View style={{ alignItems: "center" }}>
        {this.getCloseViewComponent()}
        {this.getHeaderImgComponent(AppImages.IC_ECO_TICKET)}
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          Registro necesario
        </Text>
        <Text style={this.getDescriptionStyle()}>
          {TR(I18nConstants.TR_EN_PROCESO_COMPRAS_DEL_MES_NO_ACTUALIZADAS)}
        </Text>
        <OBButton text={TR(I18nConstants.TR_INICIAR_SESION)} onPress={() => this.onBackPressed()} />
      </View>
    );
  }
}

export function RadioModalSample() {
  return (
    <RadioOptionSelectionModalTemplate
      title="Canal de comunicación"
      body="¿Cómo quieres que Ruvizi te envíe el Cheque, tu extracto de compras y tu oferta personalizada?"
      options={["Online", "Correo postal", "Correo postal y también por correo electrónico cuando haya novedades"]}
      titleExtractor={(option) => option}
      onSelectOption={goBack}
    />
  );
}

export function BigPictureSample() {
  return (
    <OBModalWrapper>
      <BigImageTextSectionAndButtonsTemplate
        image={AppImages.IMG_BIRTHDAY}
        imageStyle={{ height: 220, marginTop: 30 }}
        removeBackButton
        title="¡Feliz cumpleaños!"
        body={
          <Text style={[textStyles.body, { textAlign: "center", marginTop: 15 }]}>
            {TR(I18nConstants.TR_EN_PROCESO_COMPRAS_DEL_MES_NO_ACTUALIZADAS)}
          </Text>
        }
        acceptText={TR(I18nConstants.TR_ACEPTAR)}
        onPressAccept={goBack}
      />
    </OBModalWrapper>
  );
}
