import type { Ref } from "react";
import { StyleSheet, TextInput } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { useMultiSearchScreenController } from "./useMultiSearchScreenController";

/** Takes a whole shopping list, to search for everything on it. */
export function MultiSearchScreen() {
  const { field, text, setText, isButtonEnabled, onSearch, onRemoveText } = useMultiSearchScreenController();
  return (
    <Screen
      toolbar={
        <OBToolbar
          title={TR(I18nConstants.TR_MULTIBUSCADOR)}
          imgLeftSource={AppImages.IC_CLOSE}
          imgRightEnabled
          imgRightSource={AppImages.IC_DELETE}
          imgRightLabel={spoken("CLEAR_TEXT")}
          imgRightStyle={styles.bin}
          imgRightOnPress={onRemoveText}
        />
      }
      footer={
        <OBButton
          text={TR(I18nConstants.TR_BUSCAR)}
          enabled={isButtonEnabled}
          touchable={!isButtonEnabled}
          onPress={onSearch}
        />
      }
    >
      <MultiSearchBodySection field={field} text={text} setText={setText} />
    </Screen>
  );
}

type BodyProps = { field: Ref<TextInput>; text: string; setText: (text: string) => void };

/** The page to write on. */
const MultiSearchBodySection = ({ field, text, setText }: BodyProps) => (
  <BaseCard style={styles.page}>
    <TextInput
      ref={field}
      multiline
      autoFocus
      value={text}
      onChangeText={setText}
      placeholder={TR(I18nConstants.TR_ESCRIBE_TU_LISTA_DE_PRODUCTOS_AQUI)}
      placeholderTextColor={AppColors.TEXT_6C6A7C}
      accessibilityLabel={TR(I18nConstants.TR_ESCRIBE_TU_LISTA_DE_PRODUCTOS_AQUI)}
      style={styles.input}
    />
  </BaseCard>
);

const styles = StyleSheet.create({
  bin: { width: 18, height: 18, tintColor: AppColors.ORANGE_F8951D },
  page: { flex: 1, marginHorizontal: 15, marginTop: 10, marginBottom: 5, padding: 15 },
  input: {
    ...textStyles.body,
    flex: 1,
    padding: 0,
    lineHeight: 26,
    textAlignVertical: "top",
    outlineWidth: 0,
  },
});
