import { StyleSheet } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TextButton } from "#/ui/widgets/TextButton";
import { MyPersonalDataAddressDataSection } from "./MyPersonalDataAddressDataSection";
import { MyPersonalDataContactSection } from "./MyPersonalDataContactSection";
import { MyPersonalDataPersonalDataSection } from "./MyPersonalDataPersonalDataSection";
import { useMyPersonalDataScreenController } from "./useMyPersonalDataScreenController";

/** The member's data. Contact and address can be edited. */
export function MyPersonalDataScreen() {
  const controller = useMyPersonalDataScreenController();
  const { editMode, updatingUserData, isAllInitialDataLoaded } = controller;
  const title = TR(I18nConstants.TR_MIS_DATOS_PERSONALES);

  const renderAction = () =>
    isAllInitialDataLoaded && (
      <TextButton onPress={updatingUserData ? undefined : controller.onPressSaveOrEdit} textStyle={styles.action}>
        {TR(editMode ? I18nConstants.TR_GUARDAR : I18nConstants.TR_EDITAR)}
      </TextButton>
    );

  return (
    <Screen
      scrolls
      isBusy={updatingUserData}
      toolbar={
        <OBToolbar
          title={title}
          imgLeftSource={editMode ? AppImages.IC_CLOSE : AppImages.IC_ARROW_TO_LEFT}
          imgLeftOnPress={controller._onToolbarImgLeftPress}
          rightCustomComponent={renderAction}
        />
      }
      style={styles.form}
    >
      <MyPersonalDataPersonalDataSection
        member={controller.member}
        descripcion_pais={controller.nacionalidad?.descripcion_pais}
      />
      <MyPersonalDataContactSection contactForm={controller.contactForm} editMode={editMode} />
      <MyPersonalDataAddressDataSection
        addressFormV1={controller.addressForm1}
        addressFormV2={controller.addressForm2}
        editMode={editMode}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  action: textStyles.smallTextButton,
  form: { paddingTop: 10, gap: 30 },
});
