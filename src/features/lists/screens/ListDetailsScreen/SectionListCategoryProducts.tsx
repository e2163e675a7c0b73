import { FlashList, type FlashListProps } from "@shopify/flash-list";
import type { ReactElement } from "react";
import { StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import type { Id } from "#/core/model/Id";
import { AppStore } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { textStyles } from "#/ui/theme/textStyles";
import { TextButton } from "#/ui/widgets/TextButton";
import { type ListSection, sectionsOf } from "../../model/listContent";
import type { ShoppingListDetails, ShoppingListLine } from "../../model/ShoppingList";
import { TolListUtils } from "../../services/TolListUtils";

/** A section's title, or one of its lines. */
type Entry = { key: string } & (
  | { title: ListSection; line?: undefined }
  | { title?: undefined; line: ShoppingListLine }
);

type Props = Omit<FlashListProps<Entry>, "data" | "renderItem"> & {
  categoryProducts: ShoppingListDetails["categories"];
  /** The products that the member has at home, by their ids. */
  selectedProducts?: Record<Id, Id>;
  renderItem: (line: ShoppingListLine) => ReactElement;
};

/** A section's title and its lines. A category may stand in both groups. */
const entriesOf = (section: ListSection, index: number): Entry[] => [
  { key: `title ${index} ${section.id}`, title: section },
  ...section.data.map((line) => ({ key: `${section.id} ${line.product.id}`, line })),
];

function restore() {
  const { selectedList } = AppStore.getState().ShoppingListReducer;
  if (!selectedList) return;
  TolListUtils.getInstance()
    .restoreAllIHaveAlreadyProducts(selectedList.id)
    .catch(() => {});
  AnalyticsEvents.LISTAS.RESTAURAR_PRODUCTOS.eventTrack();
}

/** The lines of a list by categories, and below them those that the member has at home. */
export function SectionListCategoryProducts({ categoryProducts, selectedProducts, renderItem, ...list }: Props) {
  return (
    <FlashList
      // The list would follow a line that is ticked off to its place below all others.
      maintainVisibleContentPosition={{ disabled: true }}
      {...list}
      data={sectionsOf(categoryProducts, selectedProducts).flatMap(entriesOf)}
      keyExtractor={({ key }) => key}
      getItemType={({ title }) => (title ? "title" : "line")}
      renderItem={({ item }) => (item.line ? renderItem(item.line) : <SectionTitle section={item.title} />)}
      showsVerticalScrollIndicator={false}
    />
  );
}

function SectionTitle({ section: { name, isSecondSectionHeader } }: { section: ListSection }) {
  return (
    <View style={styles.title}>
      <Text accessibilityRole="header" style={[textStyles.toolbarTitle, styles.name]}>
        {isSecondSectionHeader ? TR(I18nConstants.TR_PRODUCTOS_QUE_YA_TENGO) : name}
      </Text>
      {isSecondSectionHeader && (
        <TextButton onPress={restore} textStyle={textStyles.smallTextButton}>
          {TR(I18nConstants.TR_RESTAURAR)}
        </TextButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: "row", alignItems: "center", gap: 15, marginTop: 15, marginBottom: 5, paddingHorizontal: 15 },
  name: { flex: 1 },
});
