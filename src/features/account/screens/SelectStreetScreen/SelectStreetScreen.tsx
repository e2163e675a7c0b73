import { StyleSheet } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AboveKeyboard } from "#/ui/layout/AboveKeyboard";
import { SearchToolbar } from "#/ui/widgets/SearchToolbar";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";
import type { StreetEntity } from "../../model/GeoEntities";
import { SelectStreetScreenListSection } from "./SelectStreetScreenListSection";
import { useSelectStreetScreenController } from "./useSelectStreetScreenController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SelectStreetScreen: {
      postalCode: string;
      provinceId: string;
      cityId: string;
      onSelect: (street: StreetEntity) => void;
    };
  }
}

/** Finds a street of a town by part of its name and hands it back. */
export function SelectStreetScreen(props: ScreenProps<"SelectStreetScreen">) {
  const controller = useSelectStreetScreenController(props);
  return (
    <SimpleListHeaderTemplate
      edges={["top", "bottom", "left", "right"]}
      headerSection={
        <SearchToolbar
          searchPlaceholder={TR(I18nConstants.TR_BUSCAR_DIRECCION)}
          searchText={controller.text}
          onSearchTextChange={controller.setText}
          onSubmitSearchText={controller.onSearch}
          onPressRightImage={controller.onRemoveText}
        />
      }
    >
      <AboveKeyboard style={styles.fill}>
        <SelectStreetScreenListSection
          data={controller.actualSearchList}
          onPressItem={controller.onPressItem}
          isLoading={controller.isLoading}
          canSearch={controller.canSearch}
        />
      </AboveKeyboard>
    </SimpleListHeaderTemplate>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
