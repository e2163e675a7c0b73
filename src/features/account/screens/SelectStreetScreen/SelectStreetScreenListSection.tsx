import { FlatList, StyleSheet } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import type { StreetEntity } from "../../model/GeoEntities";
import { SearchRowItem } from "./SearchRowItem";

type Props = {
  data: StreetEntity[];
  onPressItem: (street: StreetEntity) => void;
  isLoading: boolean;
  /** The text is long enough to find something. */
  canSearch: boolean;
};

export function SelectStreetScreenListSection({ data, onPressItem, isLoading, canSearch }: Props) {
  const message = canSearch
    ? I18nConstants.TR_NO_SE_HAN_ENCONTRADO_RESULTADOS
    : I18nConstants.TR_BUSCA_TU_DIRECCION_SIN_INDICAR;
  return (
    <FlatList
      data={data}
      keyExtractor={({ type, name }, index) => `${index} ${type} ${name}`}
      renderItem={({ item }) => (
        <SearchRowItem item={item} value={`${item.type}. ${item.name}`} onPress={onPressItem} />
      )}
      ListEmptyComponent={<ListEmptyComponent isLoading={isLoading} title={TR(message)} />}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 15, paddingTop: 10, paddingBottom: 20 },
});
