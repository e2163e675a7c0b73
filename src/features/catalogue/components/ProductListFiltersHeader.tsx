import { Image, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { Chip } from "#/ui/widgets/Chip";
import { TitleSubtitleWithButton } from "#/ui/widgets/TitleSubtitleWithButton";
import type { FiltersController } from "../hooks/useFiltersController";
import type { ProductFilterValue } from "../model/ProductListFilters";

type Props = {
  filtersController: FiltersController;
  showFiltersButton: boolean;
  sectionName?: string;
  totalProductsCount: number;
};

/** The head of a product list: its name and size, and what it is filtered by. */
export function ProductListFiltersHeader({
  filtersController: { actualFilters, onPressFilters, onRemoveFilter },
  showFiltersButton,
  sectionName,
  totalProductsCount,
}: Props) {
  return (
    <View style={styles.header}>
      <TitleSubtitleWithButton
        title={sectionName}
        subTitle={TR(I18nConstants.TR_X_PRODUCTOS, totalProductsCount)}
        button={<Image source={AppImages.IC_FILTER} style={styles.filterIcon} />}
        buttonLabel={spoken("FILTER")}
        onPress={onPressFilters}
        hideButton={!showFiltersButton}
        style={styles.title}
      />
      <SelectedFiltersRow selectedFilters={actualFilters.filters} onPressFilter={onRemoveFilter} />
    </View>
  );
}

type RowProps = {
  selectedFilters?: ProductFilterValue[];
  onPressFilter?: (value: ProductFilterValue) => void;
  style?: StyleProp<ViewStyle>;
};

/** The chosen filter values, each in a chip that takes it off. */
export function SelectedFiltersRow({ selectedFilters, onPressFilter, style }: RowProps) {
  if (!selectedFilters?.length) return null;
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={[styles.row, style]}
      contentContainerStyle={styles.chips}
    >
      {selectedFilters.map((value) => (
        <Chip
          key={`${value.groupName} ${value.id}`}
          isChosen
          text={value.name}
          onPress={onPressFilter && (() => onPressFilter(value))}
          accessibilityLabel={`${TR(I18nConstants.TR_QUITAR)} ${value.name}`}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: 15 },
  title: { paddingHorizontal: 5, paddingTop: 10 },
  filterIcon: { width: 22, height: 22, resizeMode: "contain" },
  // The chips scroll from edge to edge of the screen.
  row: { flexGrow: 0, marginTop: 10, marginHorizontal: -10 },
  chips: { gap: 5, paddingHorizontal: 15, paddingVertical: 1 },
});
