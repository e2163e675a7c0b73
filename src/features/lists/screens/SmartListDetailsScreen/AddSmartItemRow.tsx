import { useRef, useState } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import type { Id } from "#/core/model/Id";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBButton } from "#/ui/widgets/OBButton";
import { TOLSmartListServices } from "../../services/TOLSmartListServices";
import { ItemField } from "./ItemField";

/** Takes one word after the other. A word stays in the field until the store has it. */
export function AddSmartItemRow({ listId }: { listId?: Id }) {
  const field = useRef<TextInput>(null);
  const [text, setText] = useState("");
  const [isAdding, setIsAdding] = useState(false);
  if (listId === undefined) return null;
  const isEmpty = !text.trim();

  async function add(id: Id) {
    if (isEmpty || isAdding) return;
    setIsAdding(true);
    try {
      await TOLSmartListServices.getInstance().addItemIntoList(id, text);
      setText("");
      setTimeout(() => field.current?.focus());
    } catch (failure) {
      DialogUtils.showGeneralConnectionErrorModal(failure);
    }
    setIsAdding(false);
  }

  return (
    <View style={styles.row}>
      <ItemField
        ref={field}
        value={text}
        // Ignores typing instead of disabling the field, which would close the keyboard.
        onChangeText={(typed) => !isAdding && setText(typed)}
        placeholder={TR(I18nConstants.TR_INTRODUCE_UN_ARTICULO)}
        returnKeyType="send"
        keyboardType="ascii-capable"
        submitBehavior="submit"
        onSubmitEditing={() => add(listId)}
      />
      <OBButton
        text={TR(I18nConstants.TR_ANYADIR)}
        enabled={!isEmpty}
        isLoading={isAdding}
        onPress={() => add(listId)}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 15, marginBottom: 15 },
  button: { width: 100, height: 44, paddingVertical: 0 },
});
