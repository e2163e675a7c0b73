import { FlatList, StyleSheet } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen, useScreenEnd } from "#/ui/layout/Screen";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import type { SmartList } from "../../model/SmartList";
import { SmartListHorizontalProductList } from "./SmartListHorizontalProductList";
import { TitleSubtitleRow } from "./TitleSubtitleRow";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** The quick list as it was when its products were asked for. */
    SmartListResultsScreen: { list: SmartList };
  }
}

/** Products for each entry of the quick list. */
export const SmartListResultsScreen = ({ route }: ScreenProps<"SmartListResultsScreen">) => (
  <Screen toolbar={<OBToolbar title="" />}>
    <SmartListResultsSectionListSection list={route.params.list} />
  </Screen>
);

/** In screen heights, more than a quick list fills: a row that has been drawn stays, and does not search again. */
const SCREENS_KEPT = 201;

function SmartListResultsSectionListSection({ list }: { list: SmartList }) {
  const paddingBottom = useScreenEnd();
  return (
    <FlatList
      data={list.products}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <SmartListHorizontalProductList smartListProduct={item} />}
      ListHeaderComponent={
        <TitleSubtitleRow title={TR(I18nConstants.TR_LISTA_RAPIDA)} hideSubtitleSpace style={styles.title} />
      }
      // One search after the other, from the top.
      initialNumToRender={1}
      maxToRenderPerBatch={1}
      windowSize={SCREENS_KEPT}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom }}
    />
  );
}

const styles = StyleSheet.create({ title: { marginTop: 10, marginBottom: 15, marginHorizontal: 15 } });
