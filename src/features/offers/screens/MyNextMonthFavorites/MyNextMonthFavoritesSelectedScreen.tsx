/*
 * Shows the products chosen so far for the next period, with a floating button that leads to more.
 * The chosen products come from one hook, while the load fetches the list of all available
 * products and is judged by that larger list. The controller's result is split in two: the button
 * handler stays with the screen, and the rest goes to the list. Items use the same card as the
 * category detail, so a choice can be changed in both places.
 */
import { FlatList, StyleSheet, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { bodyColumn } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";
import { MyNextMonthFavoritesHeader, SelectNextFavoriteCardItem } from "../../components/FavouriteChoice";
import {
  useNextMouthSelectedFavorites,
  useNextMouthSelectListWithProductThatCanBeSelected,
} from "../../hooks/favouriteChoice";
import { FavoritesService } from "../../services/FavoritesService";

/** The products that the member has chosen as their next favourites. */
export function MyNextMonthFavoritesSelectedScreen() {
  // Takes the button's handler out, so that what remains matches ListProps exactly.
  const { onPressSelectMoreProducts, ...chosen } = useMyNextMonthFavoritesSelectedController();
  // The button stays away while isLoading is set, so more products cannot be asked for from here
  // during that time.
  return (
    <SimpleListHeaderTemplate
      headerSection={<MyNextMonthFavoritesHeader title={TR(I18nConstants.TR_SELECCIONAR_FAVORITOS)} />}
    >
      <View style={styles.body}>
        <MyNextMonthFavoritesSelectedListSection {...chosen} />
        {!chosen.isLoading && (
          <OBTouchableImage fabButton onPress={onPressSelectMoreProducts} touchableStyle={styles.more} />
        )}
      </View>
    </SimpleListHeaderTemplate>
  );
}

/**
 * Derived from the controller, so a new field there reaches the list's props without a second
 * declaration.
 */
type ListProps = Omit<ReturnType<typeof useMyNextMonthFavoritesSelectedController>, "onPressSelectMoreProducts">;

function MyNextMonthFavoritesSelectedListSection({
  selectedFavorites,
  isLoading,
  hasFailed,
  isRefreshing,
  onRefresh,
}: ListProps) {
  // Ids become strings because FlatList expects string keys. The empty component appears with no
  // chosen product, also when many could be chosen.
  return (
    <FlatList
      data={selectedFavorites}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <SelectNextFavoriteCardItem item={item} />}
      ListEmptyComponent={<MyNextMonthFavoritesSelectedEmptyList isLoading={isLoading} hasFailed={hasFailed} />}
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, onRefresh)}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    />
  );
}

type EmptyProps = { isLoading: boolean; hasFailed: boolean };

/**
 * The body text points to the floating button, which is on screen once loading has ended.
 */
const MyNextMonthFavoritesSelectedEmptyList = (state: EmptyProps) => (
  <ListEmptyComponent
    {...state}
    image={AppImages.IC_HEART_YELLOW}
    title={TR(I18nConstants.TR_TODAVIA_NO_TIENES_NINGUN_FAVORITO)}
    body={TR(I18nConstants.TR_PULSA_SOBRE_EL_BOTON_ANYADIR)}
    bodyStyle={styles.hint}
  />
);

export function useMyNextMonthFavoritesSelectedController() {
  const selectedFavorites = useNextMouthSelectedFavorites();
  // The two lists have different parts. With 12 products available and none chosen, the last
  // argument is true, as the data is known; if the load then fails, the dialog still opens because
  // 0 chosen is falsy. With 2 chosen the handler stops at that 2 and no dialog appears.
  const { isLoading, failure, isRefreshing, reload } = useLoad(
    FavoritesService.getFavoriteProductsAvailableList,
    "",
    () => selectedFavorites.length || DialogUtils.showAddFavoritesErrorDialog(),
    useNextMouthSelectListWithProductThatCanBeSelected().length > 0,
  );
  // hasFailed is set by a failure even when chosen products are on screen; the list uses it just
  // for its empty state.
  return {
    selectedFavorites,
    isLoading,
    hasFailed: failure !== undefined,
    isRefreshing,
    onRefresh: reload,
    onPressSelectMoreProducts: () => navigate(EScreenConstants.MY_NEXT_MONTH_FAVORITES_SELECTION_LIST_SCREEN),
  };
}

/**
 * The button is positioned against body, which fills the screen under the header. Its margins are
 * set to 0 so that right and bottom alone place it.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
  // Clear of the button over the list.
  list: { flexGrow: 1, ...bodyColumn, paddingBottom: 65 },
  hint: { fontFamily: AppFonts.Nunito_Regular },
  more: { position: "absolute", right: 10, bottom: 15, marginRight: 0, marginBottom: 0 },
});
