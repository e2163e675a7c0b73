/*
 * Shows, for reading only, the favourites of the previous sale period. Two sources meet here: the
 * products are the direct answer of the load, while the dates and name of the period come from the
 * selection period info. Either can be there before the other, so the title and the header cope
 * with a missing period. The list section gets everything from the one hook.
 */
import { FlatList, StyleSheet, Text } from "react-native";
import { useAppLocateText } from "#/core/state/transformAppLocaleText";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { bodyColumn, Screen, useScreenEnd } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBImage } from "#/ui/widgets/OBImage";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { OBSegmentation } from "../../components/CouponWidgets";
import { CHOSEN, segmentationOf } from "../../data/segmentationOf";
import { useFavoritesSelectionPreriodInfo } from "../../hooks/favouriteChoice";
import { type FavoriteProduct, nameOfFavourite, nameOfPeriod, toDayAndMonth } from "../../model/FavoriteSelection";
import { FavoritesService } from "../../services/FavoritesService";

/** What the member chose for the period before. */
export function PreviousMonthFavoritosScreen() {
  const favourites = usePreviousMonthFavoritosScreen();
  // The dashes fill the title's placeholder as long as the period gives no name. The test is for
  // falsy, so an empty name counts as none.
  const name = useAppLocateText(nameOfPeriod(favourites.period)) || "---";
  return (
    <Screen
      toolbar={
        <OBToolbar title={TR(I18nConstants.TR_MIS_FAVORITOS_DE_PLACEHOLDER, name)} imgLeftSource={AppImages.IC_CLOSE} />
      }
    >
      <PreviousMonthFavoritosScreenListSection {...favourites} />
    </Screen>
  );
}

export function usePreviousMonthFavoritosScreen() {
  // The answer itself feeds the list, so the products live as long as this screen does. No failure
  // handler is passed: a failure shows in the empty list and not in a dialog.
  const { answer, isLoading, failure, isRefreshing, reload } = useLoad(FavoritesService.getFavoriteProductsPrevious);
  return {
    previousMonthFavList: answer,
    period: useFavoritesSelectionPreriodInfo().previous_sale_period,
    initialLoading: isLoading,
    hasFailed: failure !== undefined,
    refreshing: isRefreshing,
    _loadPreviousMothFavorites: reload,
  };
}

function PreviousMonthFavoritosScreenListSection({
  previousMonthFavList,
  period,
  initialLoading,
  hasFailed,
  refreshing,
  _loadPreviousMothFavorites,
}: ReturnType<typeof usePreviousMonthFavoritosScreen>) {
  // The key joins two codes: id 4 with article 12 gives "4_12". The underscore keeps pairs such as
  // 1 with 23 and 12 with 3 apart. The header is left out without a period. Refreshing counts as
  // loading for the empty component, so a pull on an empty list does not go on claiming that there
  // are no favourites.
  return (
    <FlatList
      data={previousMonthFavList}
      keyExtractor={({ id, codigo_articulo }) => `${id}_${codigo_articulo}`}
      renderItem={({ item }) => <PreviousMonthFavoritesListItem item={item} />}
      ListHeaderComponent={period && <PreviousMonthFavoritosScreenListHeaderComponent {...period} />}
      ListEmptyComponent={
        <PreviousMonthFavoritesListEmptyComponent isLoading={initialLoading || refreshing} hasFailed={hasFailed} />
      }
      refreshControl={
        <OBRefreshControlForList
          refreshing={refreshing}
          onRefresh={_loadPreviousMothFavorites}
          tintColor={AppColors.ORANGE_F8951D}
        />
      }
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.list, { paddingBottom: useScreenEnd() + 30 }]}
    />
  );
}

/**
 * Receives the period spread into props and uses its start and end, each cut to day and month.
 */
const PreviousMonthFavoritosScreenListHeaderComponent = ({ start, end }: { start: string; end: string }) => (
  <Text style={styles.dates}>{TR(I18nConstants.TR_DEL_AL_PLACEHOLDER, toDayAndMonth(start), toDayAndMonth(end))}</Text>
);

type EmptyProps = { isLoading: boolean; hasFailed: boolean };

/**
 * An empty answer, a running load and a failed one all reach this component, and the flags tell
 * them apart.
 */
const PreviousMonthFavoritesListEmptyComponent = (state: EmptyProps) => (
  <ListEmptyComponent
    {...state}
    image={AppImages.IC_HEART_YELLOW}
    title={TR(I18nConstants.TR_NO_TIENES_FAVORITOS_MES_PASADO)}
  />
);

/**
 * The badge is the same for each product, since everything in this list was chosen by the member;
 * it does not depend on the item. The name comes from a hook, which needs a component per row.
 */
function PreviousMonthFavoritesListItem({ item }: { item: FavoriteProduct }) {
  return (
    <BaseCard style={styles.card}>
      <OBImage source={{ uri: item.image_url }} resizeMode="contain" style={styles.picture} />
      <Text maxFontSizeMultiplier={1.6} style={styles.name}>
        {useAppLocateText(nameOfFavourite(item))}
      </Text>
      <OBSegmentation product={{ segmentation: segmentationOf(CHOSEN) }} style={styles.badge} />
    </BaseCard>
  );
}

/**
 * The badge sticks out 7 above its card. The gap of 15 leaves 8 free below the card before, and
 * the top padding of 10 makes room for it on a first card without a header.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, ...bodyColumn, gap: 15, paddingTop: 10, paddingHorizontal: 15 },
  dates: textStyles.toolbarTitle,
  card: { flexDirection: "row", alignItems: "center", gap: 15 },
  picture: { width: 90, height: 90 },
  name: { ...textStyles.rowLabel, flex: 1 },
  badge: { position: "absolute", top: -7, left: 6 },
});
