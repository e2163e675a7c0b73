import { useState } from "react";
import { Keyboard } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Id } from "#/core/model/Id";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { SearchToolbar } from "#/ui/widgets/SearchToolbar";
import { FloatingAcceptButton, LIST_END } from "../../components/FloatingAcceptButton";
import { CheckListLine, OBCheckListRow } from "../../components/OBCheckListRow";
import { AlphabetList, INDEX_WIDTH } from "./AlphabetList";

type Item = { id: Id; name: string };
type Selection = Record<Id, Item>;

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SearchScreen: {
      data: Item[];
      /** The text by which an item is found and sorted; its id unless given. */
      accessorFunc?: (item: Item) => string | undefined;
      disableAlphabetMode?: boolean;
      /** By id. It may hold more than the items of `data`. */
      selectedItems?: Selection;
      /** Gets the selection once it is accepted. */
      onSelectItem?: (selection: Selection) => void;
    };
  }
}

const idOf = ({ id }: Item) => String(id);

/** Picks several of many items. */
export function SearchScreen({ route: { params }, navigation }: ScreenProps<"SearchScreen">) {
  const { data, accessorFunc = idOf, disableAlphabetMode, selectedItems = {}, onSelectItem } = params;
  const [searchText, setSearchText] = useState("");
  const [selection, setSelection] = useState(selectedItems);
  const { bottom } = useSafeAreaInsets();

  const wanted = searchText.toLowerCase();
  const listed = data.filter((item) => {
    const text = accessorFunc(item);
    return !!text && text.toLowerCase().includes(wanted);
  });

  function toggle(item: Item) {
    const { [item.id]: held, ...others } = selection;
    setSelection(held ? others : { ...selection, [item.id]: item });
  }

  function accept() {
    onSelectItem?.(selection);
    navigation.goBack();
  }

  return (
    <Screen
      toolbar={
        <OBSafeAreaView>
          <SearchToolbar
            searchPlaceholder={TR(I18nConstants.TR_BUSCAR_MARCAS)}
            searchText={searchText}
            onSearchTextChange={setSearchText}
            onSubmitSearchText={Keyboard.dismiss}
            onPressRightImage={() => setSearchText("")}
          />
        </OBSafeAreaView>
      }
    >
      <AlphabetList
        data={listed}
        accessorFunc={accessorFunc}
        disableAlphabetMode={disableAlphabetMode}
        extraData={selection}
        keyExtractor={idOf}
        renderItem={({ item }) => (
          <OBCheckListRow
            title={item.name}
            item={item}
            isSelected={item.id in selection}
            onPress={toggle}
            selectedBackgroundColor={AppColors.ORANGE_FFEDD7}
          />
        )}
        ItemSeparatorComponent={CheckListLine}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingTop: 15, paddingBottom: bottom + LIST_END }}
      />
      <FloatingAcceptButton onPress={accept} sides={disableAlphabetMode ? undefined : INDEX_WIDTH} />
    </Screen>
  );
}
