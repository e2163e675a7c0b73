import { StyleSheet } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { AppTextField } from "#/ui/widgets/AppTextField";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { type AddNewListParams, useAddNewListController } from "./useAddNewListController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    AddNewListScreen: AddNewListParams | undefined;
  }
}

/** Names a new shopping list, or gives another name to one. */
export function AddNewListScreen({ route, navigation }: ScreenProps<"AddNewListScreen">) {
  const { editMode, name, setName, isSaving, save, cancel } = useAddNewListController(route.params ?? {}, navigation);
  return (
    <Screen
      toolbar={
        <OBToolbar
          title={TR(editMode ? I18nConstants.TR_EDITAR_LISTA : I18nConstants.TR_CREAR_NUEVA_LISTA)}
          imgLeftSource={AppImages.IC_CLOSE}
          imgLeftOnPress={cancel}
        />
      }
      scrolls
      footer={
        <OBButton
          text={TR(editMode ? I18nConstants.TR_EDITAR_LISTA : I18nConstants.TR_CREAR_LISTA)}
          isLoading={isSaving}
          onPress={save}
        />
      }
      style={styles.form}
    >
      <AppTextField
        label={TR(I18nConstants.TR_TITULO_DE_LA_LISTA)}
        value={name}
        onChangeText={setName}
        returnKeyType="done"
        autoFocus
        // With larger text the field would show no more than a word.
        maxFontSizeMultiplier={1.3}
        containerStyle={styles.field}
        inputStyle={styles.name}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  form: { paddingTop: 10 },
  field: { minHeight: 56 },
  name: { fontSize: AppFontSizes.SIZE_24, lineHeight: 32 },
});
