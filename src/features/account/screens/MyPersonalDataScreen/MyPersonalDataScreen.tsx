import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { LoadingView } from "#/ui/widgets/LoadingView";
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
  const insets = useSafeAreaInsets();
  const title = TR(I18nConstants.TR_MIS_DATOS_PERSONALES);

  const renderAction = () =>
    isAllInitialDataLoaded && (
      <TextButton onPress={updatingUserData ? undefined : controller.onPressSaveOrEdit} textStyle={styles.action}>
        {TR(editMode ? I18nConstants.TR_GUARDAR : I18nConstants.TR_EDITAR)}
      </TextButton>
    );

  return (
    <View style={styles.screen}>
      <OBToolbar
        title={title}
        imgLeftSource={editMode ? AppImages.IC_CLOSE : AppImages.IC_ARROW_TO_LEFT}
        imgLeftOnPress={controller._onToolbarImgLeftPress}
        rightCustomComponent={renderAction}
      />
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.form, { paddingBottom: insets.bottom + 20 }]}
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
        </ScrollView>
        <LoadingView isShow={updatingUserData} />
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  action: { fontSize: AppFontSizes.SIZE_16, lineHeight: 22 },
  form: { width: "100%", maxWidth: 560, alignSelf: "center", padding: 15, paddingTop: 10, gap: 30 },
});
