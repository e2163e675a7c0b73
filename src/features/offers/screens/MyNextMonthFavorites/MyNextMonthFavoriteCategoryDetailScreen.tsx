/*
 * Shows the products of one family that can be chosen for the next period. The category arrives
 * whole as a route parameter, and its codigo_seccion picks the matching products out of the full
 * selectable list. Loading and showing are separate: the load refreshes the data, while the
 * products are read through a hook. The screen passes the controller's result straight on to the
 * list section.
 */
import { FlatList, StyleSheet } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useAppLocateText } from "#/core/state/transformAppLocaleText";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { bodyColumn } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { AppImages } from "#/ui/theme/AppImages";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";
import { MyNextMonthFavoritesHeader, SelectNextFavoriteCardItem } from "../../components/FavouriteChoice";
import { useNextMouthSelectListWithProductThatCanBeSelected } from "../../hooks/favouriteChoice";
import { type FavoriteCategory, nameOfCategory } from "../../model/FavoriteSelection";
import { FavoritesService } from "../../services/FavoritesService";

/**
 * Merges this route into the shared parameter list, which lets ScreenProps and the parameters of
 * the route be type-checked. It has no effect at run time.
 */
declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    MyNextMonthFavoriteCategoryDetailScreen: { category: FavoriteCategory };
  }
}

/**
 * Goes to the selection screen by name instead of one step back, so the arrow skips whatever
 * screen opened this one.
 */
const openChoice = () => navigate(EScreenConstants.MIS_FAVORITES_SELECTED_SCREEN);

/** The products of a family, each to be chosen or left. */
export function MyNextMonthFavoriteCategoryDetailScreen({
  route: {
    params: { category },
  },
}: ScreenProps<"MyNextMonthFavoriteCategoryDetailScreen">) {
  const family = useMyNextMonthFavoriteCategoryDetailScreenController(category);
  return (
    <SimpleListHeaderTemplate
      headerSection={
        <MyNextMonthFavoritesHeader
          title={useAppLocateText(nameOfCategory(category))}
          icon={AppImages.IC_ARROW_TO_LEFT}
          onPress={openChoice}
        />
      }
    >
      <MyNextMonthFavoriteCategoryDetailListSection {...family} />
    </SimpleListHeaderTemplate>
  );
}

/**
 * Takes the whole category but uses its codigo_seccion alone. Products are filtered anew on each
 * render, so a change in the selectable list shows without another load.
 */
export function useMyNextMonthFavoriteCategoryDetailScreenController({ codigo_seccion }: FavoriteCategory) {
  const selectable = useNextMouthSelectListWithProductThatCanBeSelected();
  // The answer is not taken from here, and no failure handler is given: a failed load opens no
  // dialog from this screen.
  const { isRefreshing, reload } = useLoad(FavoritesService.getFavoriteProductsAvailableList, "", undefined, true);
  // With codigo_seccion 7, for example, products of section 7 stay and those of section 8 drop
  // out. No match gives an empty array, which brings up the list's empty text.
  return {
    products: selectable.filter((product) => product.codigo_seccion === codigo_seccion),
    isRefreshing,
    onRefresh: reload,
  };
}

/**
 * Its props are typed from the controller's return value, so a field renamed there shows up here
 * as a type error.
 */
function MyNextMonthFavoriteCategoryDetailListSection({
  products,
  isRefreshing,
  onRefresh,
}: ReturnType<typeof useMyNextMonthFavoriteCategoryDetailScreenController>) {
  return (
    <FlatList
      data={products}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <SelectNextFavoriteCardItem item={item} />}
      ListEmptyComponent={
        <ListEmptyComponent
          image={AppImages.IC_HEART_YELLOW}
          title={TR(I18nConstants.TR_NO_SE_HAN_ENCONTRADO_PRODUCTOS_PARA_ESTA_CATEGORIA)}
        />
      }
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, onRefresh)}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * flexGrow lets the content fill the height of a short list, which gives the empty component the
 * whole area. paddingBottom stands after the spread so that it wins over one in bodyColumn.
 */
const styles = StyleSheet.create({ list: { flexGrow: 1, ...bodyColumn, paddingBottom: 20 } });
