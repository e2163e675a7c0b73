import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import type { SmartList, SmartListItem } from "../../model/SmartList";
import { TOLSmartListServices } from "../../services/TOLSmartListServices";
import { ItemField } from "./ItemField";

const service = TOLSmartListServices.getInstance();

/** An entry of the quick list, which can be edited. */
export function SmartItemRow({ list, item }: { list: SmartList; item: SmartListItem }) {
  /** The text while the entry is being edited. */
  const [draft, setDraft] = useState<string>();
  const [isBusy, setIsBusy] = useState(false);
  const nameLines = useLines(1);

  /** A failure needs no message: the entry visibly stays as it was. */
  async function run(change: Promise<unknown>) {
    setIsBusy(true);
    await change.catch(() => {});
    setIsBusy(false);
    setDraft(undefined);
  }

  function save() {
    if (draft !== undefined) run(service.modifyItemFromList(list.id, item.id, draft));
  }

  return (
    <View style={styles.row}>
      {draft === undefined ? (
        <>
          <View style={styles.name}>
            <Text style={textStyles.rowLabel} numberOfLines={nameLines}>
              {item.name}
            </Text>
          </View>
          <OBTouchableImage
            source={AppImages.IC_PENCIL_LINE}
            accessibilityLabel={`${TR(I18nConstants.TR_EDITAR)} ${item.name}`}
            onPress={() => setDraft(item.name)}
          />
          <OBTouchableImage
            source={AppImages.IC_TRASH_LINE}
            accessibilityLabel={`${TR(I18nConstants.TR_ELIMINAR)} ${item.name}`}
            onPress={() => run(service.deleteItemFromList(list.id, item.id))}
          />
        </>
      ) : (
        <>
          <ItemField
            value={draft}
            onChangeText={setDraft}
            onSubmitEditing={save}
            autoFocus
            accessibilityLabel={item.name}
          />
          <OBTouchableImage
            source={AppImages.IC_CHECK}
            accessibilityLabel={TR(I18nConstants.TR_GUARDAR)}
            onPress={save}
            style={styles.orange}
          />
          <OBTouchableImage
            source={AppImages.IC_CLOSE}
            accessibilityLabel={TR(I18nConstants.TR_CANCELAR)}
            onPress={() => setDraft(undefined)}
            style={[styles.orange, styles.cross]}
          />
        </>
      )}
      <LoadingView isShow={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 54, flexDirection: "row", alignItems: "center", gap: 20 },
  name: {
    flex: 1,
    minHeight: 44,
    justifyContent: "center",
    borderBottomWidth: 1,
    borderBottomColor: AppColors.WHITE_F1F1F1,
  },
  orange: { tintColor: AppColors.ORANGE_F8951D },
  cross: { width: 16, height: 16, margin: 4 },
});
