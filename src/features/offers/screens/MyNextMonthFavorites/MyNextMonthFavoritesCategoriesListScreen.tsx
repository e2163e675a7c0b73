/*
 * Lists the product families and opens the detail of the one pressed. The controller reads the
 * families through a hook and uses the load to refresh them and to report its progress or failure.
 * What a failure says depends on two things: whether families are already on screen, and whether
 * the member has pulled to refresh. The section below turns this state into a list, a loading or
 * failure state, or an empty text.
 */
import { useRef } from "react";
import { FlatList, Pressable, StyleSheet, Text } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import { useAppLocateText } from "#/core/state/transformAppLocaleText";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { bodyColumn } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Chevron } from "#/ui/widgets/Chevron";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";
import { MyNextMonthFavoritesHeader } from "../../components/FavouriteChoice";
import { useNextMouthFavoritesCategories } from "../../hooks/favouriteChoice";
import { type FavoriteCategory, nameOfCategory } from "../../model/FavoriteSelection";
import { FavoritesService } from "../../services/FavoritesService";

/** The families of products from which the member chooses. */
export function MyNextMonthFavoritesCategoriesListScreen() {
  // The spread below hands the whole controller result to the section, whose props have that same
  // type.
  const families = useMyNextMonthFavoritesCategoriesListScreenController();
  return (
    <SimpleListHeaderTemplate
      headerSection={
        <MyNextMonthFavoritesHeader
          title={TR(I18nConstants.TR_SELECCIONAR_FAVORITOS)}
          icon={AppImages.IC_ARROW_TO_LEFT}
          onPress={goBack}
        />
      }
    >
      <MyNextMonthFavoritesCategoriesListSection {...families} />
    </SimpleListHeaderTemplate>
  );
}

export function useMyNextMonthFavoritesCategoriesListScreenController() {
  const categories = useNextMouthFavoritesCategories();
  // A ref, since the flag is read when a load fails and changing it needs no new render. It is not
  // set back, so after the first pull later failures count as pulled too.
  const isPulled = useRef(false);

  // Silent while families are on screen, as the member still has something to choose from. With
  // none, a failed first load gets the general favourites dialog, and a failure after a pull gets
  // the text about the categories.
  function tellFailure() {
    if (categories.length) return;
    if (isPulled.current) {
      const text = I18nConstants.TR_ERROR_NO_HA_SIDO_POSIBLE_RECUPERAR_LAS_CATEGORIAS_DE_PRODUCTOS;
      DialogUtils.showErrorDialog(TR(text));
    } else DialogUtils.showAddFavoritesErrorDialog();
  }
  // The last argument tells the load whether families are known already: false with 0 of them,
  // true with 5.
  const { isLoading, failure, isRefreshing, reload } = useLoad(
    FavoritesService.getFavoritesCategories,
    "",
    tellFailure,
    categories.length > 0,
  );

  // failure is reduced to a flag here, because the empty list needs to know that loading failed
  // but not why.
  return {
    categories,
    isLoading,
    hasFailed: failure !== undefined,
    isRefreshing,
    onRefresh() {
      // Set before reload starts, so that a failure of this very load is already told as a pulled
      // one.
      isPulled.current = true;
      reload();
    },
    // The category travels whole, since the detail screen needs its name for the title as well as
    // its codigo_seccion for the filter.
    onPressCategory: (category: FavoriteCategory) =>
      navigate(EScreenConstants.MY_NEXT_MONTH_FAVORITE_CATEGORY_DETAIL_SCREEN, { category }),
  };
}

function MyNextMonthFavoritesCategoriesListSection({
  categories,
  isLoading,
  hasFailed,
  isRefreshing,
  onRefresh,
  onPressCategory,
}: ReturnType<typeof useMyNextMonthFavoritesCategoriesListScreenController>) {
  // codigo_seccion serves as the row key and therefore has to be unique among the families.
  return (
    <FlatList
      data={categories}
      keyExtractor={({ codigo_seccion }) => String(codigo_seccion)}
      renderItem={({ item }) => <FavoriteCategoryItem item={item} onPress={onPressCategory} />}
      ListEmptyComponent={<MyNextMonthFavoritesCategoriesEmptyList isLoading={isLoading} hasFailed={hasFailed} />}
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, onRefresh)}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    />
  );
}

type EmptyProps = { isLoading: boolean; hasFailed: boolean };

/**
 * Rendered by FlatList when there are no families. Both flags go on to the shared component, so an
 * empty list can be told apart from one that is still loading or has failed.
 */
const MyNextMonthFavoritesCategoriesEmptyList = (state: EmptyProps) => (
  <ListEmptyComponent
    {...state}
    image={AppImages.IC_HEART_YELLOW}
    title={TR(I18nConstants.TR_NO_SE_HAN_ENCONTRADO_CATEGORIAS_DISPONIBLES)}
  />
);

type ItemProps = { item: FavoriteCategory; onPress: (item: FavoriteCategory) => void };

/**
 * A component of its own because the localised name comes from a hook, which could not be called
 * inside renderItem. The name doubles as the label for screen readers.
 */
export function FavoriteCategoryItem({ item, onPress }: ItemProps) {
  const name = useAppLocateText(nameOfCategory(item));
  return (
    <Pressable
      onPress={() => onPress(item)}
      accessibilityRole="button"
      accessibilityLabel={name}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text style={styles.name}>{name}</Text>
      <Chevron />
    </Pressable>
  );
}

/**
 * The name takes the free width through flex, which pushes the chevron to the right edge.
 * minHeight lets a row grow with a long name.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, ...bodyColumn, paddingBottom: 20 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 56,
    marginHorizontal: 15,
    paddingVertical: 10,
    paddingRight: 5,
    borderBottomWidth: 1,
    borderBottomColor: AppColors.GREY_E3E3E3,
  },
  pressed: { backgroundColor: AppColors.ORANGE_F8951D_A08 },
  name: { ...textStyles.categoryBand, flex: 1, marginLeft: 40 },
});
